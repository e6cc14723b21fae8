#pragma once

#include "package/bag/BagDefine.h"
#include "package/global/AttributeDefine.h"
#include "support/TestGame.h"

class ItemVo;

// What the tests of many features do and ask, in terms of `TestGame`.

/// Taps the widget of that name, or the one in the row of that index, and waits for what follows.
void tapAndSettle(TestGame& game, std::string_view name, int index = 0);
/// Waits for a confirmation to open, agrees to it and waits for its callback.
void confirm(TestGame& game);
/// Opens the bag on that tab and taps the item's cell.
void tapInBag(TestGame& game, BAG_TAB_INDEX tab, const Ref<ItemVo>& item);
/// Goes to a daily play by its shortcut in the task guide, at the side of the city.
void openFromTaskGuide(TestGame& game, int linkId);
/// Has the server change a number of the player's record: the level, say, or a currency.
void setPlayer(TestGame& game, AttributeDefine key, Amount value);
/// Has the game master run a command of the stand-in: "guild_war 3".
void runCommand(TestGame& game, const std::string& text);

/// All that are shown, without toasts.
std::set<UIName> openScreens();
/// What each visible widget of that name reads, in reading order.
std::vector<std::string> textsOf(const TestGame& game, std::string_view name);
/// Whether `UIUtil::setRedDocVisible` shows a dot on the widget or on a part of it.
bool hasRedDot(const Ref<Widget>& widget);
