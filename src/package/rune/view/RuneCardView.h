#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/TipCard.h"
#include "platform/qx/ScrollView.h"

class ItemVo;

/// The base of the tips of runes and of what changes them: a head, then sections, on "ui/runeCard.ui".
class RuneCardView : public BaseView {
public:
    using BaseView::BaseView;

protected:
    /// Empties the card.
    void showHead(const Ref<ItemVo>& item, const std::string& name);
    void addSkillTitle(TextId title);
    /// A tap on the icon leads to the skill itself or, for the preview of another, to that one.
    void addSkill(int skillId, int tappedSkill = 0);
    /// Makes the card as tall as its sections.
    void fit();

    TipCard _card{find<ScrollView>("lv1")};
};
