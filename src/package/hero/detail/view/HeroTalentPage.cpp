/*
 * Draws the talent slots of the shown hero and decides what a tap on each one does. A redraw
 * settles which slots are visible, and showSlot then fills each and binds a tap to the values just
 * read, so the page must be redrawn when the hero changes. On the sworn stage the list and shop
 * buttons give way to a hint, and taps lead to other windows.
 */
#include "package/hero/detail/view/HeroTalentPage.h"

#include "core/mvc/ViewKit.h"
#include "package/common/HelpButton.h"
#include "package/common/KnownKeys.h"
#include "package/hero/HeroCalculate.h"
#include "package/hero/detail/HeroDetailController.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "package/hero/model/vo/HeroSkillVo.h"
#include "package/shop/ShopController.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kOpensAtStar{12765}, kHelp{12300};
constexpr TextId kLeaderHasNone{602292}, kLeaderLends{602249}, kPreviewOnly{602241};

constexpr auto kEmpty = "common_90026.png", kLent = "common_90120.png", kClosed = "common_90009.png";
/// The star from which the third slot is shown at all.
constexpr int kThirdSlotStar = 13;

}  // namespace

void HeroTalentPage::setUp() {
    onClick(find("btn_show"), [] { HeroDetailController::get().openTalentListView(); });
    onClick(find("btn_shop"), [] { ShopController::get().openShopView(SHOP_TYPE::Skill_Shop); });
    bindHelpButton(find("btn_tips"), kHelp);
}

void HeroTalentPage::redraw() {
    for (int slot = 1; slot <= std::ssize(_slots); ++slot) {
        // Slots 1 and 2 are shown at every star, the third only from star 13.
        const bool isShown = slot < 3 || hero()->getStar() >= kThirdSlotStar;
        _slots[slot - 1]->setVisible(isShown);
        if (isShown) showSlot(slot);
    }
    find("wt_slots")->restack();
    find("lab_swornTips")->setVisible(shown().isSwornStage());
    find("btn_show")->setVisible(!shown().isSwornStage());
    find("btn_shop")->setVisible(!shown().isSwornStage());
}

void HeroTalentPage::showSlot(int slot) {
    const Ref<Widget>& widget = _slots[slot - 1];
    const int talentId = hero()->getTalentId(slot);
    // 0 stands for a slot without an opening star. It stays closed unless it already holds a
    // talent.
    const int openingStar = HeroCalculate::getTalentUnlockStar(slot).value_or(0);
    // A talent in the slot is enough by itself. Otherwise the star decides: a slot that opens at 8
    // is open to a hero with 9.
    const bool isOpen = talentId != 0 || (openingStar > 0 && openingStar <= hero()->getStar());
    // The leader counts only if he has a talent in this very slot.
    const bool isLent = shown().isSwornStage() && shown().leader && shown().leader->getTalentId(slot) != 0;

    // A closed slot looks closed even if the leader has a talent for it. An id that is not a known
    // skill keeps picture, name and level empty.
    std::string picture = talentId != 0 ? "" : !isOpen ? kClosed : isLent ? kLent : kEmpty, name, level;
    if (isKnownSkill(talentId)) {
        const HeroSkillVo talent(talentId);
        picture = talent.getIconPath();
        name = talent.getName();
        level = toText(talent.getLevel());
    } else if (!isOpen) {
        // This text is also what a tap on the closed slot shows.
        name = lang(kOpensAtStar, openingStar);
    }
    widget->find("img_icon")->setPicture(picture);
    widget->find("wt_name")->setVisible(!name.empty());
    widget->find<Label>("lab_name")->setText(name);
    widget->find("wt_level")->setVisible(!level.empty());
    widget->find<Label>("lab_level")->setText(level);

    onClick(widget, [this, slot, talentId, isOpen, name] {
        if (isKnownSkill(talentId)) return onTalent(slot);
        // An id that is no known skill has nothing to open, so the tap ends here.
        if (talentId != 0) return;
        isOpen ? onEmptySlot(slot) : TipsController::get().showTips(name);
    });
}

// On the sworn stage nothing can be learned, so the tap explains why: the leader has no talent
// here, or lends his.
void HeroTalentPage::onEmptySlot(int slot) const {
    if (!shown().isSwornStage()) {
        Game().UI.openUI(UI::HeroGetTalentView, {hero()->getId(), slot});
        return;
    }
    const bool leaderHasNone = !shown().leader || shown().leader->getTalentId(slot) == 0;
    TipsController::get().showTips(leaderHasNone ? kLeaderHasNone : kLeaderLends);
}

void HeroTalentPage::onTalent(int slot) const {
    // Asked first, so that a preview opens neither of the two windows below.
    if (shown().isSwornPreview) return TipsController::get().showTips(kPreviewOnly);
    if (shown().isSwornStage())
        Game().UI.openUI(UI::ChangeTalentView, {hero()->getId(), slot, hero()->getTalentId(slot)});
    else
        Game().UI.openUI(UI::HeroUpTalentView, {hero()->getId(), slot});
}
