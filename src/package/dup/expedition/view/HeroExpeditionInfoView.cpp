/*
 * Draws the expedition's path from the model: passed floors, the mark on the current one, the
 * earnings and the reward boxes. `setUp` creates the mark once, `active` draws the first state,
 * and from then on the global events call `redraw`, or only `showBoxes` when just the awards
 * change. Clicks on floors and boxes send requests through the controller, and their results don't
 * come back as return values. Hiring and revival open as separate dialogs.
 */
#include "package/dup/expedition/view/HeroExpeditionInfoView.h"

#include "core/base/TextureCache.h"
#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/common/Figures.h"
#include "package/common/HelpButton.h"
#include "package/common/MilestoneBox.h"
#include "package/dup/expedition/DupExpeditionController.h"
#include "package/dup/expedition/DupExpeditionEvents.h"
#include "package/dup/expedition/DupExpeditionScreens.h"
#include "package/dup/expedition/DupExpeditionTables.h"
#include "package/dup/expedition/model/DupExpeditionModel.h"
#include "package/dup/expedition/model/vo/HeroExpeditionVo.h"
#include "package/dup/view/DupParts.h"
#include "package/formation/FormationController.h"
#include "package/formation/model/FormationModel.h"
#include "package/formation/model/vo/FormationVo.h"
#include "package/global/KingData.h"
#include "package/hero/Roster.h"
#include "package/shop/ShopController.h"
#include "package/tips/TipsController.h"

using DupDefine::kExpeditionFloors;

namespace {

constexpr TextId kBoxClaimed{21512}, kFloorNotReached{21513}, kHelp{21519}, kNobodyFallen{607401};
// With 15 floors this makes 5 boxes. The division drops a remainder, so floors past the last full
// group of three would have no box.
constexpr int kFloorsPerBox = 3, kBoxCount = kExpeditionFloors / kFloorsPerBox;
constexpr SpinePlace kFirePlace{0.5, {50, 20}}, kCurrentMarkPlace{1, {50, 50}};

Ref<HeroExpeditionVo> getExpedition() {
    return DupExpeditionController::get().getModel().getExpeditionInfo();
}

void onFloorClick(int floor) {
    // Passed floors and the current one may be opened; those further on only give a notice.
    if (floor > getExpedition()->getCurFloor()) return TipsController::get().showTips(kFloorNotReached);
    DupExpeditionController::get().reqExpeditionFloorInfo(floor);
}

void openHiring() {
    // Keeps a repeated click from opening the dialog a second time.
    if (!Game().UI.getIsOpenUI(UI::ExpeditionSupportView)) Game().UI.openUI(UI::ExpeditionSupportView);
}

void openRevival() {
    const Ref<FormationVo> saved = FormationController::get().getModel().getFormationByType(Formation_Type::Expedition);
    // Without a saved formation there is no health list to search, so nothing opens and no notice
    // is shown.
    if (!saved) return;
    std::vector<HeroId> fallen;
    for (const auto& entry : saved->getHeroHpList())
        if (entry.hero_hp == 0 && entry.player_id == KingData::get().getPlayerId() && findHero(entry.hero_id))
            fallen.push_back(entry.hero_id);
    if (fallen.empty()) return TipsController::get().showTips(kNobodyFallen);
    Game().UI.openUI(UI::ExpeditionReViveView, {fallen});
}

MilestoneBoxLook getBoxLook(int position) {
    if (position == kBoxCount) return {"expBigBox.png", "expbigboxopen.png", 1.2};
    return {"expbox.png", "expboxopen.png"};
}

}  // namespace

std::string HeroExpeditionInfoView::getPanelBg() const {
    // A chosen type of 0 still needs a picture, so anything below 1 falls back to the background
    // of difficulty 1.
    return fmt::format("jpg/heroexpedit_bg{}.jpg", std::max(getExpedition()->getChooseType(), 1));
}

void HeroExpeditionInfoView::bindAllEvents() {
    onClick("btn_back", &HeroExpeditionInfoView::close);
    onClick("btn_shop", [] { ShopController::get().openShopView(SHOP_TYPE::Score_Shop_one); });
    onClick("btn_hire", [] { openHiring(); });
    onClick("btn_revive", [] { openRevival(); });
    bindHelpButton(find("btn_help"), kHelp);
    for (int floor = 1; floor <= kExpeditionFloors; ++floor)
        onClick(getFloorButton(floor), [floor] { onFloorClick(floor); });
}

void HeroExpeditionInfoView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::UPDATE_HEROEXPEDITION_INFO, &HeroExpeditionInfoView::redraw);
    addGlobalEventHandler(Event::UPDATA_EXPEDITION_AWARD_INFO, &HeroExpeditionInfoView::showBoxes);
    addGlobalEventHandler(Event::UPDATE_EXPEDITION_DISPATCH,
                          [this] { UIUtil::setRedDocVisible(find("btn_hire"), getExpedition()->checkRedDoc()); });
}

void HeroExpeditionInfoView::setUp() {
    // The mark is made once on floor 1 and hidden; `showFloors` later moves this same node instead
    // of creating another.
    _currentMark = addSpineToNode(*getFloorButton(1), "E10025_QM", kCurrentMarkPlace);
    _currentMark->setVisible(false);
}

void HeroExpeditionInfoView::active() {
    // The path is stored because the chosen difficulty can change while the view is open. Building
    // it again in `deactive` could then name a different texture and leave this one in the cache.
    _background = getPanelBg();
    redraw();
    UIUtil::setRedDocVisible(find("btn_hire"), getExpedition()->isSupport());
}

void HeroExpeditionInfoView::deactive() {
    TextureCache::get().removeTexture(_background);
}

void HeroExpeditionInfoView::redraw() {
    const int difficulty = getExpedition()->getChooseType();
    // No difficulty is chosen yet, so there is no title picture or box table to draw from.
    if (difficulty <= 0) return;
    find("img_title")->setPicture(fmt::format("expedittitle{}.png", difficulty));
    showEarnings();
    showFloors();
    showBoxes();
}

void HeroExpeditionInfoView::showEarnings() {
    const ItemCounts awards = getExpedition()->getAwardList();
    for (int index = 0; const Ref<Label>& label : findNumbered<Label>("lab_award")) {
        // Gives null past the last award, and the label is then emptied. With two awards, the
        // third label and those after it lose text left from an earlier draw.
        const ItemCount* award = tryAt(awards, index++);
        label->setText(award ? DupParts::iconAndAmount(*award) : "");
    }
}

Ref<Widget> HeroExpeditionInfoView::getFloorButton(int floor) const {
    return find(fmt::format("btn_floor{}", floor));
}

void HeroExpeditionInfoView::showFloors() {
    const int current = getExpedition()->getCurFloor();
    for (int floor = 1; floor <= kExpeditionFloors; ++floor) {
        const Ref<Widget> button = getFloorButton(floor), fire = button->find("wt_fire");
        const bool isPassed = floor < current;
        button->find("img_passed")->setVisible(isPassed);
        fire->setVisible(isPassed);
        // This method runs on every update, so the fire is added only to an empty holder;
        // otherwise the animations would pile up. A floor that is no longer passed merely hides
        // its fire, which is reused later.
        if (isPassed && fire->getChildren().empty()) addSpineToNode(*fire, "E10026_QM", kFirePlace);
    }
    // The current floor can lie outside the path. At 16, all 15 floors show as passed and the mark
    // is hidden, as there is no button 16 to carry it.
    const bool isUnderWay = current >= 1 && current <= kExpeditionFloors;
    _currentMark->setVisible(isUnderWay);
    if (isUnderWay) _currentMark->setParent(*getFloorButton(current));
}

void HeroExpeditionInfoView::showBoxes() {
    const Ref<HeroExpeditionVo> expedition = getExpedition();
    const auto cfg = HeroExpeditionVo::getDifficultyCfg(expedition->getChooseType());
    for (int position = 1; position <= kBoxCount; ++position) {
        // A box takes its id from the last floor of its group. Position 2 gives 2 * 3 - 1 = 5, the
        // zero-based index of floor 6.
        const int boxId = at(cfg->floor_list, position * kFloorsPerBox - 1).box_index;
        showMilestoneBox(find(fmt::format("wt_box{}", position)),
                         {.state = getOr(expedition->getBoxList(), boxId),
                          .awards = ConfigManager::getExpeditionBoxCfg(boxId)->awards,
                          .onClaim = detached([boxId] { DupExpeditionController::get().reqExpeditionGetAward(boxId); }),
                          .claimedNotice = kBoxClaimed,
                          .look = getBoxLook(position)});
    }
}
