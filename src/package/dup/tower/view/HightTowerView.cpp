/*
 * Drives the main view of the high tower on top of TowerView, which gets the tower, its floor
 * count, awards, sweep text and floor contents through the overrides here. Global events redraw
 * just the parts they concern, down to a single red dot. Most clicks open other windows, but a
 * challenge to a master is checked here and goes straight to the battle controller.
 */
#include "package/dup/tower/view/HightTowerView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/battle/BattleController.h"
#include "package/common/Holdings.h"
#include "package/dup/tower/DupTowerController.h"
#include "package/dup/tower/DupTowerEvents.h"
#include "package/dup/tower/DupTowerTables.h"
#include "package/dup/tower/DupTowerTexts.h"
#include "package/dup/tower/model/DupTowerModel.h"
#include "package/dup/view/DupParts.h"
#include "package/props/view/PropHead.h"
#include "package/rank/RankController.h"
#include "package/tips/TipsController.h"
#include "platform/qx/StarBar.h"

namespace {

constexpr TowerLook kLook{.board = RankType::HIGH_TOWER,
                          .freeTries = {266},
                          .help = TextId{18033},
                          .returnDelay = 0.05,
                          .returnSeconds = 0.15};

constexpr TextId kSweep{769}, kNoMaster{18044};
constexpr TextId kIsOwnFloor{18031}, kClearItFirst{18032}, kChallengedTooSoon{18039};
/// Every so many floors there is a master.
constexpr ParamId<int> kFloorsPerMaster{274};
// A sweep is offered at exactly this count, so a floor cleared with two stars has none.
constexpr int kMostStars = 3;

DupTowerController& towers() {
    return DupTowerController::get();
}

HightTowerVo& hightTower() {
    return towers().getModel().getHightTowerVo();
}

// Each refusal has its own tip, and the first that applies wins. The current floor is the one
// still to be cleared, so a floor must lie below it: at current floor 21, floor 20 can be
// challenged and floor 21 cannot.
void challenge(int floor) {
    // Looked up again at the click, as the master may have changed since the floor was drawn.
    const HightTowerMasterVo* master = hightTower().getMaster(floor);
    if (master && master->getIsMe()) return TipsController::get().showTips(kIsOwnFloor);
    if (hightTower().getCurFloor() <= floor) return TipsController::get().showTips(kClearItFirst);
    if (!towers().getModel().isCanChallengeHightTower()) return TipsController::get().showTips(kChallengedTooSoon);
    BattleController::get().reqStartBattle(BATTLE_TYPE::HightTowerChallenge, {.id = floor});
}

}  // namespace

HightTowerView::HightTowerView(const ViewInit& init) : TowerView(init, kLook) {}

void HightTowerView::bindAllEvents() {
    // Closing leads back to the trial tower instead of out of the towers.
    onClick("btn_close", [this] {
        close();
        towers().openTrialTower();
    });
    onClick("btn_shop", [] { towers().openHightTowerShop(); });
    onClick("btn_starAward", [] { towers().openHightTowerStarAward(); });
    onClick("btn_screen", [] { Game().UI.openUI(UI::HightTowerScreenView); });
}

void HightTowerView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::HIGHT_TOWER_INFO, &HightTowerView::refresh);
    addGlobalEventHandler(Event::Update_Hight_Tower_Master_Info, &HightTowerView::refreshFloors);
    // New stars may leave no floor that lacks any, so the filter's button is checked along with
    // the floors.
    addGlobalEventHandler(Event::Update_Hight_Tower_PassList, [this] {
        refreshFloors();
        showFilter();
    });
    addGlobalEventHandler(Event::Update_Hight_Tower_StarAward, &HightTowerView::showAwardDot);
}

// The base fills the view first; the dot and the filter's button are extras of this tower. The
// ranking is only requested here and arrives later.
void HightTowerView::active() {
    TowerView::active();
    showAwardDot();
    showFilter();
    RankController::get().reqRankInfo(RankType::HIGH_TOWER, RankSubtype::TopThree);
}

const TowerVo& HightTowerView::getTower() const {
    return hightTower();
}

// Counts the rows of the table, so floors added to the configuration appear without a change here.
int HightTowerView::getFloorCount() const {
    return static_cast<int>(ConfigManager::getHightTowerCfg().size());
}

const ItemCounts& HightTowerView::getFirstAwards(int floor) const {
    return ConfigManager::getHightTowerCfg(floor)->first_awards;
}

// No value means that the floor offers no sweep, either for want of tries or of stars. With a try
// in hand the text is the plain label; at 0 tries the icon and price of the next purchase go in
// front of it.
std::optional<std::string> HightTowerView::getSweepText(int floor) const {
    const HightTowerVo& tower = hightTower();
    if (!tower.hasTries() || tower.getPassStarNumById(floor) != kMostStars) return std::nullopt;
    if (tower.getTimes() > 0) return lang(kSweep);
    return fmt::format("{} {}", DupParts::iconAndAmount({Holdings::kDiamondTid, tower.getBuyPrice()}), lang(kSweep));
}

void HightTowerView::openFloor(int floor) {
    towers().openHightTowerInfoView(floor);
}

// The request needs a floor even though the try is not tied to one, so the current floor is sent.
void HightTowerView::reqBuyTry() {
    towers().reqHighTowerBuyTimes(TowerPurchase::Try, hightTower().getCurFloor());
}

void HightTowerView::fillFloor(Widget& place, int floor) {
    place.find<StarBar>("sb_stars")->setValue(hightTower().getPassStarNumById(floor));
    const Ref<Widget> master = place.find("wt_master");
    // If the parameter is 10, floors 10 and 20 show the panel and floor 11 hides it. It is a
    // divisor, so it must not be 0.
    master->setVisible(floor % ConfigManager::getSystemParam(kFloorsPerMaster) == 0);
    if (master->isVisible()) showMaster(*master, floor);
}

// Without a master the head and the button are hidden and a placeholder takes the name's place.
// The early return then keeps the null pointer from being read.
void HightTowerView::showMaster(Widget& panel, int floor) {
    const HightTowerMasterVo* master = hightTower().getMaster(floor);
    const Ref<Widget> head = panel.find("wt_masterHead"), button = panel.find("btn_challenge");
    head->setVisible(master != nullptr);
    button->setVisible(master != nullptr);
    panel.find<Label>("lab_masterName")->setText(master ? master->name : lang(kNoMaster));
    if (!master) return;
    PropHead::createHead(head, master->head, {.frameId = master->head_bg, .playerId = master->player_id, .fit = true});
    // Grey is only a hint: the handler stays attached, so that challenge() can say why it refuses.
    // The waiting time is not reflected in the colour and shows up only after a click.
    button->setGray(master->getIsMe() || hightTower().getCurFloor() <= floor);
    onClick(button, [floor] { challenge(floor); });
}

void HightTowerView::showAwardDot() {
    // One dot stands for both tabs of the award window, the paid course and the free awards.
    UIUtil::setRedDocVisible(find("btn_starAward"), hightTower().checkCourseRedDoc() || hightTower().hasAward());
}

void HightTowerView::showFilter() {
    find("btn_screen")->setVisible(hightTower().lacksStars());
}
