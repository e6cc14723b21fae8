#pragma once

#include <string_view>

#include "package/common/CostSlot.h"
#include "package/hero/companion/model/vo/AddOnLevelAttr.h"
#include "platform/qx/Fwd.h"

class FlagVo;
class TotemVo;

// What the screens of totems and of war flags show alike.

/// Fills "ui/addOnAttrs.ui": totals such as "Attack: 360" and, if asked for, what the next level adds to each.
void showAddOnAttrs(const Widget& panel, const std::vector<AddOnLevelAttr>& attrs, bool showsGains = false);
/// Fills "ui/addOnLine.ui". The text is rich.
void showAddOnLine(const Widget& line, bool isOpen, std::string_view text, Color color);

/// Fills "ui/totemIcon.ui": the totem in the frame of a step and, once it is owned, its level.
void showTotemIcon(const Widget& cell, const TotemVo& totem, int step);
void showTotemIcon(const Widget& cell, const TotemVo& totem);
/// For a light ground, and for a dark one.
void showTotemStep(Label& label, int step);
void showTotemStepOnDark(Label& label, int step);

struct TotemEffectColors {
    Color reached, waiting;
    /// Of the one that the next operation brings, which is then marked.
    std::optional<Color> next;
};
/// Three lines of "ui/addOnLine.ui", one for each step.
void showTotemEffects(const std::vector<Ref<Widget>>& lines, const TotemVo& totem, const TotemEffectColors& colors);

/// Fills "ui/flagHeader.ui".
void showFlagHeader(const Widget& header, const ItemVo& flag);
/// The flag's quality says how many random attributes it can have.
int getFlagSlotCount(const ItemVo& flag);
/// That the slot is closed, and until which level.
std::string flagSlotNotice(int slot);
void showFlagSlot(const Widget& line, const FlagVo& flag, int slot, Color open, Color closed);
/// The bubble with what each random attribute can reach.
void openFlagRangeTips(const FlagVo& flag, const Widget& anchor);
