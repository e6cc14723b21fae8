#pragma once

#include "platform/qx/Fwd.h"

/// A talent in a list, "ui/talentCell.ui": icon, name and marks.
void showTalentCell(const Widget& cell, int talentId);
/// What a talent does, "ui/talentPanel.ui".
void showTalentPanel(const Widget& panel, int talentId);
