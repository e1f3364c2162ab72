// Makes Yoga, React Native's layout engine, usable from Node: boxes get styles, and report their positions and sizes.
#include <node_api.h>
#include <yoga/Yoga.h>

#include <algorithm>
#include <cmath>
#include <functional>
#include <initializer_list>
#include <string>
#include <unordered_map>
#include <utility>

namespace {

/** A value of a style: a word, or a number of points or percent. */
struct Value {
  enum Kind { points, percent, word } kind;
  float number;
  std::string text;
};

using Setter = std::function<bool(YGNodeRef, const Value&)>;
std::unordered_map<std::string, Setter> setters;
YGConfigRef config;

template <typename Enum>
Setter words(void (*set)(YGNodeRef, Enum), const char* (*nameOf)(Enum), int count) {
  return [=](YGNodeRef node, const Value& value) {
    for (int i = 0; value.kind == Value::word && i < count; i++) {
      if (value.text != nameOf(static_cast<Enum>(i))) continue;
      set(node, static_cast<Enum>(i));
      return true;
    }
    return false;
  };
}

using Length = void (*)(YGNodeRef, float);
using Auto = void (*)(YGNodeRef);

Setter length(Length points, Length percent = nullptr, Auto automatic = nullptr) {
  return [=](YGNodeRef node, const Value& value) {
    if (value.kind == Value::points) points(node, value.number);
    else if (value.kind == Value::percent && percent) percent(node, value.number);
    else if (value.text == "auto" && automatic) automatic(node);
    else return false;
    return true;
  };
}

template <typename Edge>
Setter edge(Edge edge, void (*points)(YGNodeRef, Edge, float), void (*percent)(YGNodeRef, Edge, float) = nullptr,
            void (*automatic)(YGNodeRef, Edge) = nullptr) {
  return [=](YGNodeRef node, const Value& value) {
    if (value.kind == Value::points) points(node, edge, value.number);
    else if (value.kind == Value::percent && percent) percent(node, edge, value.number);
    else if (value.text == "auto" && automatic) automatic(node, edge);
    else return false;
    return true;
  };
}

void registerStyles() {
  setters["alignContent"] = words(YGNodeStyleSetAlignContent, YGAlignToString, 11);
  setters["alignItems"] = words(YGNodeStyleSetAlignItems, YGAlignToString, 11);
  setters["alignSelf"] = words(YGNodeStyleSetAlignSelf, YGAlignToString, 11);
  setters["justifyContent"] = words(YGNodeStyleSetJustifyContent, YGJustifyToString, 10);
  setters["flexDirection"] = words(YGNodeStyleSetFlexDirection, YGFlexDirectionToString, 4);
  setters["flexWrap"] = words(YGNodeStyleSetFlexWrap, YGWrapToString, 3);
  setters["display"] = words(YGNodeStyleSetDisplay, YGDisplayToString, 3);
  setters["position"] = words(YGNodeStyleSetPositionType, YGPositionTypeToString, 3);
  setters["overflow"] = words(YGNodeStyleSetOverflow, YGOverflowToString, 3);
  setters["boxSizing"] = words(YGNodeStyleSetBoxSizing, YGBoxSizingToString, 2);

  setters["flex"] = length(YGNodeStyleSetFlex);
  setters["flexGrow"] = length(YGNodeStyleSetFlexGrow);
  setters["flexShrink"] = length(YGNodeStyleSetFlexShrink);
  setters["flexBasis"] = length(YGNodeStyleSetFlexBasis, YGNodeStyleSetFlexBasisPercent, YGNodeStyleSetFlexBasisAuto);
  setters["aspectRatio"] = length(YGNodeStyleSetAspectRatio);
  setters["width"] = length(YGNodeStyleSetWidth, YGNodeStyleSetWidthPercent, YGNodeStyleSetWidthAuto);
  setters["height"] = length(YGNodeStyleSetHeight, YGNodeStyleSetHeightPercent, YGNodeStyleSetHeightAuto);
  setters["minWidth"] = length(YGNodeStyleSetMinWidth, YGNodeStyleSetMinWidthPercent);
  setters["minHeight"] = length(YGNodeStyleSetMinHeight, YGNodeStyleSetMinHeightPercent);
  setters["maxWidth"] = length(YGNodeStyleSetMaxWidth, YGNodeStyleSetMaxWidthPercent);
  setters["maxHeight"] = length(YGNodeStyleSetMaxHeight, YGNodeStyleSetMaxHeightPercent);

  /** `name` is what this side adds to "margin" or "padding", and `position` is the style for the distance from it. */
  struct Side {
    std::string name, position;
    YGEdge edge;
  };
  const std::initializer_list<Side> sides = {
      {"", "inset", YGEdgeAll},
      {"Horizontal", "", YGEdgeHorizontal},
      {"Inline", "insetInline", YGEdgeHorizontal},
      {"Vertical", "", YGEdgeVertical},
      {"Block", "insetBlock", YGEdgeVertical},
      {"Left", "left", YGEdgeLeft},
      {"Top", "top", YGEdgeTop},
      {"Right", "right", YGEdgeRight},
      {"Bottom", "bottom", YGEdgeBottom},
      {"Start", "start", YGEdgeStart},
      {"End", "end", YGEdgeEnd}};
  for (const auto& [name, position, side] : sides) {
    setters["margin" + name] = edge(side, YGNodeStyleSetMargin, YGNodeStyleSetMarginPercent, YGNodeStyleSetMarginAuto);
    setters["padding" + name] = edge(side, YGNodeStyleSetPadding, YGNodeStyleSetPaddingPercent);
    setters["border" + name + "Width"] = edge(side, YGNodeStyleSetBorder);
    if (!position.empty()) setters[position] = edge(side, YGNodeStyleSetPosition, YGNodeStyleSetPositionPercent, YGNodeStyleSetPositionAuto);
  }
  setters["gap"] = edge(YGGutterAll, YGNodeStyleSetGap, YGNodeStyleSetGapPercent);
  setters["rowGap"] = edge(YGGutterRow, YGNodeStyleSetGap, YGNodeStyleSetGapPercent);
  setters["columnGap"] = edge(YGGutterColumn, YGNodeStyleSetGap, YGNodeStyleSetGapPercent);
}

/** The JavaScript function that measures a text. */
struct Ruler {
  napi_env env;
  napi_ref measure;
};

float fitted(float wanted, float room, YGMeasureMode mode) {
  if (mode == YGMeasureModeExactly) return room;
  return mode == YGMeasureModeAtMost ? std::min(wanted, room) : wanted;
}

YGSize measure(YGNodeConstRef node, float width, YGMeasureMode widthMode, float height, YGMeasureMode heightMode) {
  const auto* ruler = static_cast<Ruler*>(YGNodeGetContext(node));
  napi_env env = ruler->env;
  napi_handle_scope scope;
  napi_open_handle_scope(env, &scope);
  napi_value function, global, room, size;
  napi_get_reference_value(env, ruler->measure, &function);
  napi_get_global(env, &global);
  napi_create_double(env, widthMode == YGMeasureModeUndefined ? INFINITY : width, &room);
  double wanted[2] = {0, 0};
  if (napi_call_function(env, global, function, 1, &room, &size) == napi_ok) {
    for (uint32_t i = 0; i < 2; i++) {
      napi_value part;
      napi_get_element(env, size, i, &part);
      napi_get_value_double(env, part, &wanted[i]);
    }
  }
  napi_close_handle_scope(env, scope);
  return {fitted(static_cast<float>(wanted[0]), width, widthMode), fitted(static_cast<float>(wanted[1]), height, heightMode)};
}

template <size_t count>
struct Given {
  napi_value values[count];
  Given(napi_env env, napi_callback_info info) {
    size_t found = count;
    napi_get_cb_info(env, info, &found, values, nullptr, nullptr);
  }
};

YGNodeRef boxOf(napi_env env, napi_value value) {
  void* box = nullptr;
  napi_get_value_external(env, value, &box);
  return static_cast<YGNodeRef>(box);
}

std::string textOf(napi_env env, napi_value value) {
  char text[64];
  size_t length = 0;
  napi_get_value_string_utf8(env, value, text, sizeof text, &length);
  return {text, length};
}

float numberOf(napi_env env, napi_value value) {
  double number = NAN;
  napi_get_value_double(env, value, &number);
  return static_cast<float>(number);
}

Value valueOf(napi_env env, napi_value value) {
  napi_valuetype type;
  napi_typeof(env, value, &type);
  if (type == napi_number) return {Value::points, numberOf(env, value), ""};
  if (type != napi_string) return {Value::word, 0, ""};
  const std::string text = textOf(env, value);
  if (text.empty() || text.back() != '%') return {Value::word, 0, text};
  return {Value::percent, std::strtof(text.c_str(), nullptr), text};
}

napi_value makeBox(napi_env env, napi_callback_info) {
  napi_value made;
  napi_create_external(env, YGNodeNewWithConfig(config), nullptr, nullptr, &made);
  return made;
}

/** setStyle(box, name, value): false for an unknown value, undefined for a style that does not change the layout. */
napi_value setStyle(napi_env env, napi_callback_info info) {
  const Given<3> given(env, info);
  const auto setter = setters.find(textOf(env, given.values[1]));
  if (setter == setters.end()) return nullptr;
  napi_value isKnown;
  napi_get_boolean(env, setter->second(boxOf(env, given.values[0]), valueOf(env, given.values[2])), &isKnown);
  return isKnown;
}

napi_value insertBox(napi_env env, napi_callback_info info) {
  const Given<2> given(env, info);
  YGNodeRef parent = boxOf(env, given.values[0]);
  YGNodeInsertChild(parent, boxOf(env, given.values[1]), YGNodeGetChildCount(parent));
  return nullptr;
}

/** measureWith(box, (room) => [width, height]) */
napi_value measureWith(napi_env env, napi_callback_info info) {
  const Given<2> given(env, info);
  YGNodeRef box = boxOf(env, given.values[0]);
  auto* ruler = new Ruler{env, nullptr};
  napi_create_reference(env, given.values[1], 1, &ruler->measure);
  YGNodeSetContext(box, ruler);
  YGNodeSetMeasureFunc(box, measure);
  return nullptr;
}

napi_value layOut(napi_env env, napi_callback_info info) {
  const Given<3> given(env, info);
  YGNodeCalculateLayout(boxOf(env, given.values[0]), numberOf(env, given.values[1]), numberOf(env, given.values[2]),
                        YGDirectionLTR);
  return nullptr;
}

/** frameOf(box): left, top, width and height, in its parent. */
napi_value frameOf(napi_env env, napi_callback_info info) {
  const Given<1> given(env, info);
  YGNodeRef box = boxOf(env, given.values[0]);
  const float numbers[] = {YGNodeLayoutGetLeft(box), YGNodeLayoutGetTop(box), YGNodeLayoutGetWidth(box),
                           YGNodeLayoutGetHeight(box)};
  napi_value frame, number;
  napi_create_array_with_length(env, 4, &frame);
  for (uint32_t i = 0; i < 4; i++) {
    napi_create_double(env, numbers[i], &number);
    napi_set_element(env, frame, i, number);
  }
  return frame;
}

void freeRulers(YGNodeRef box) {
  for (size_t i = 0; i < YGNodeGetChildCount(box); i++) freeRulers(YGNodeGetChild(box, i));
  auto* ruler = static_cast<Ruler*>(YGNodeGetContext(box));
  if (!ruler) return;
  napi_delete_reference(ruler->env, ruler->measure);
  delete ruler;
}

napi_value freeBoxes(napi_env env, napi_callback_info info) {
  const Given<1> given(env, info);
  YGNodeRef root = boxOf(env, given.values[0]);
  freeRulers(root);
  YGNodeFreeRecursive(root);
  return nullptr;
}

napi_value start(napi_env env, napi_value exports) {
  registerStyles();
  config = YGConfigNew();
  // As React Native sets it.
  YGConfigSetErrata(config, YGErrataAll);
  YGConfigSetPointScaleFactor(config, 3);
  const std::initializer_list<std::pair<const char*, napi_callback>> functions = {
      {"makeBox", makeBox}, {"setStyle", setStyle}, {"insertBox", insertBox}, {"measureWith", measureWith},
      {"layOut", layOut},   {"frameOf", frameOf},   {"freeBoxes", freeBoxes}};
  for (const auto& [name, function] : functions) {
    napi_value made;
    napi_create_function(env, name, NAPI_AUTO_LENGTH, function, nullptr, &made);
    napi_set_named_property(env, exports, name, made);
  }
  return exports;
}

}  // namespace

NAPI_MODULE(layout, start)
