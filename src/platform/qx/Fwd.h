/*
 * Declares the widget layer's types without defining them, so that a header which merely mentions
 * them, as in a Ref or a parameter, need not include theirs. Code that creates a widget or calls
 * its methods still needs the full header.
 */
#pragma once

#include "base/Ref.h"

/// The widget layer. Its kinds are usable unqualified: `Ref<Label>`, `Ref<List>`.
namespace qx {

class BitmapLabel;
class Button;
class Checkbox;
class Connection;
class EditBox;
class Label;
class List;
class ListBox;
class Picturebox;
class ProgressBar;
class RadioButton;
class RichLabel;
class ScrollView;
class Slider;
class StarBar;
class StateContainer;
class StatePicture;
class UIRoot;
class Widget;
class WidgetManager;
// An enum can be declared ahead like this because its underlying type is given; the definition
// must name the same one.
enum class WidgetEvent : unsigned char;
struct WidgetEventArgs;

}  // namespace qx

using qx::BitmapLabel;
using qx::Button;
using qx::Checkbox;
using qx::Connection;
using qx::EditBox;
using qx::Label;
using qx::List;
using qx::ListBox;
using qx::Picturebox;
using qx::ProgressBar;
using qx::RadioButton;
using qx::RichLabel;
using qx::ScrollView;
using qx::Slider;
using qx::StarBar;
using qx::StateContainer;
using qx::StatePicture;
using qx::UIRoot;
using qx::Widget;
using qx::WidgetEvent;
using qx::WidgetEventArgs;
using qx::WidgetManager;
