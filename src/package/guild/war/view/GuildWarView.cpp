/*
 * Draws the war's main screen from the war model and rebuilds it when the model reports news.
 * `refreshPanel` is the hub: it copies the war's status into `_status`, picks one of three panels,
 * then fills the map, the scores and the red dots, so that later steps and taps on towers judge by
 * the same status. Buttons open a screen or send a request. A repeating timer shows the time left
 * and, outside the fighting, asks for fresh info when it runs out.
 */
#include "package/guild/war/view/GuildWarView.h"

#include "core/base/TextureCache.h"
#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "core/utils/UIUtil.h"
#include "package/battle/BattleController.h"
#include "package/battle/model/vo/OneBattleDataVo.h"
#include "package/guild/war/GuildWarController.h"
#include "package/guild/war/GuildWarEvents.h"
#include "package/guild/war/GuildWarScreens.h"
#include "package/guild/war/GuildWarTables.h"
#include "package/guild/war/model/GuildWarModel.h"
#include "package/guild/war/view/GuildWarParts.h"
#include "package/login/LoginController.h"
#include "package/login/model/LoginModel.h"
#include "package/shop/ShopController.h"
#include "package/shop/ShopEvents.h"
#include "package/shop/model/ShopModel.h"
#include "package/task/TaskController.h"
#include "package/task/TaskEvents.h"
#include "package/task/model/TaskModel.h"
#include "package/tips/TipsController.h"
#include "platform/qx/StarBar.h"

namespace {

constexpr TextId kRules{321}, kNoPart{17032}, kWaiting{17019}, kOtherFight{17089};
constexpr TextId kSeeOwn{17050}, kSeeFoe{17051}, kBuffLevel{17048}, kNobody{17043};
constexpr TextId kTowerName{58055}, kFight{17044}, kChallengesLeft{58056}, kDecided{58057};
constexpr ParamId<RuleSections> kRuleSections{180};

constexpr auto kMapPicture = "guild_war_map", kFighting = "E10025_QM";
constexpr auto kWinner = "guildwar_1009.png", kDraw = "txt_cn_guildwar_tie.png";
constexpr Color kOwnColor = ColorUtil::BLUE, kFoeColor = ColorUtil::RED;
constexpr auto kLightPlate = "ui/common/card.png", kDarkPlate = "ui/common/pill.png";
constexpr Vec2 kSmokeOffset{-20, -60};

constexpr int kMapImages = 6, kTowersPerImage = 7, kNamedRanks = 3;
/// Where the way to the next map image is longer, the first tower stands higher.
constexpr double kFirstTowerY = 956, kFirstTowerRise = 200;

GuildWarModel& war() {
    return GuildWarController::get().getModel();
}

// The stars that one side's towers have lost are the stars the other side has won: towers that
// lost 2, 3 and 0 give 5.
int starsWon(const std::vector<GuildWarTower>& towers) {
    return sumOf(towers, &GuildWarTower::getLostStars);
}

}  // namespace

std::string GuildWarView::getPanelBg() const {
    return PathUtil::getJpgPath(kMapPicture);
}

void GuildWarView::bindAllEvents() {
    const auto open = [this](std::string_view button, auto screen) {
        onClick(button, [screen] { Game().UI.openUI(screen); });
    };
    // The handlers outlive this function, yet may capture `controller` by reference: it refers to
    // the object that `get()` returns, not to a local one.
    GuildWarController& controller = GuildWarController::get();
    onClick("btn_rules", [] { TipsController::get().openRuleTipsView(lang(kRules), kRuleSections); });
    onClick("btn_rank", [&controller] { controller.reqGetGuildBattleRank(); });
    onClick("btn_matches", [&controller] { controller.reqGetGuildBattleMatchList(); });
    onClick("btn_newMatches", [this, &controller] {
        controller.reqGetGuildBattleMatchList();
        // The mark is cleared in the model too, since `showPanel` reads it there and would
        // otherwise bring the dot back.
        war().setGuildWarRed(GuildWarNews::Matches, false);
        UIUtil::setRedDocVisible(find("btn_newMatches"), false);
    });
    onClick("btn_log", [this, &controller] {
        controller.reqGetGuildBattleLog(GuildWarLogType::Guild);
        refreshLogDot();
    });
    onClick("btn_boxes", &GuildWarView::openBoxes);
    onClick("btn_leftBoxes", &GuildWarView::openBoxes);
    open("btn_attack", UI::GuildWarAttackListView);
    open("btn_awards", UI::GuildWarAwardListView);
    for (const auto button : {"btn_feats", "btn_otherFeats"}) open(button, UI::GuildWarAchievementView);
    for (const auto button : {"btn_shop", "btn_otherShop"}) open(button, UI::GuildWarShopView);
    // The towers, their colours and the text of this button all depend on the map type, so the
    // whole panel is rebuilt.
    onClick("btn_switch", [this] {
        _mapType = _mapType == MapType::Own ? MapType::Foe : MapType::Own;
        refreshPanel();
    });
}

void GuildWarView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::GuildWarUpdateInfo, &GuildWarView::refreshPanel);
    addGlobalEventHandler(Event::GuildWarUpdateLogRed, [this] {
        refreshLogDot();
        refreshBoxDots();
    });
    // This only asks for the info; the redraw comes with `GuildWarUpdateInfo`.
    addGlobalEventHandler(Event::GuildWarInfoChange, [] { GuildWarController::get().reqGetGuildBattleInfo(); });
    addGlobalEventHandlers(&GuildWarView::refreshTaskDots, Event::TASK_INFO_UPDATE, Event::TASK_LIST_UPDATE);
    addGlobalEventHandler(Event::UpdateGuildWarShopRed, &GuildWarView::refreshShopDots);
}

/// The map grows with the width of the display.
void GuildWarView::setUp() {
    const Ref<Widget> map = find("wt_map");
    // With a parent 900 wide and a map of 750 the scale is 1.2. A height of 1200 then becomes
    // 1000, which covers 1200 again once scaled, so the map grows in width without reaching past
    // its old height.
    const double scale = map->getParentWidget()->getWidth() / map->getWidth();
    map->setScale(scale);
    map->setHeight(map->getHeight() / scale);
    map->restack();
}

void GuildWarView::active() {
    _mapType = MapType::Foe;
    // Shows what the model already holds, and sets `_status`, which the check below needs.
    refreshPanel();
    if (_status == GuildWarStatus::Fighting || _status == GuildWarStatus::Decided)
        GuildWarController::get().reqGetGuildBattleInfo();
}

void GuildWarView::deactive() {
    // Uses the same path as the background itself, so the picture does not stay in the cache after
    // the screen is left.
    TextureCache::get().removeTexture(getPanelBg());
}

GuildWarView::Panel GuildWarView::getPanel() const {
    if (_status != GuildWarStatus::Fighting && _status != GuildWarStatus::Decided) return Panel::Waiting;
    // In these two phases an empty list of own towers means that the guild takes no part.
    return war().getGuildWarMyBattleList().empty() ? Panel::NoPart : Panel::War;
}

void GuildWarView::refreshPanel() {
    // Comes first, because `getPanel`, `showPanel` and `refreshTop` read the member and not the
    // model.
    _status = war().getGuildWarStatus();
    showPanel(getPanel());
    createMap();
    refreshTop();
    refreshRank();
    refreshBottom();
    refreshLogDot();
    refreshBoxDots();
    refreshTaskDots();
    refreshShopDots();
}

void GuildWarView::showPanel(Panel panel) {
    for (const auto part : {"wt_score", "wt_ranks", "wt_buttons", "wt_bottom"})
        find(part)->setVisible(panel == Panel::War);
    for (const auto part : {"lab_title", "wt_empty"}) find(part)->setVisible(panel != Panel::War);
    // What follows concerns only the panel without a war.
    if (panel == Panel::War) return;
    find<Label>("lab_empty")->setText(lang(panel == Panel::NoPart ? kNoPart : kWaiting));
    const Ref<Widget> matches = find("btn_newMatches");
    matches->setVisible(_status == GuildWarStatus::Prepared);
    UIUtil::setRedDocVisible(matches, war().getGuildWarRed(GuildWarNews::Matches));
    // Runs after the button is shown or hidden, so that the row closes or opens the gap.
    find("wt_emptyButtons")->restack();
}

void GuildWarView::createMap() {
    const bool hasTowers = getPanel() == Panel::War;
    // `_towers` is a copy and must be set before `setRows`, whose callback reads it. Without a war
    // it is empty, and the single image below shows no towers.
    _towers = !hasTowers                 ? std::vector<GuildWarTower>()
              : _mapType == MapType::Own ? war().getGuildWarMyBattleList()
                                         : war().getGuildWarFoeBattleList();
    find<List>("pgv_map")->setRows(hasTowers ? kMapImages : 1,
                                   [this](Widget& image, int index) { fillMapImage(image, index); });
}

void GuildWarView::fillMapImage(Widget& image, int index) {
    const auto places = image.findNumbered("wt_tower");
    // Image 0 gets 956 and the others 1156. The height is set on every fill, so an image filled
    // again under another index does not keep the wrong one.
    places.front()->setPositionY(kFirstTowerY + (index > 0 ? kFirstTowerRise : 0));
    for (int place = 0; place < kTowersPerImage; ++place) {
        // Place 3 of image 2 is index 2 * 7 + 3 = 17 and shows the number 18. Past the end of the
        // list `tryAt` gives null and the place is hidden, so the last images may be partly empty.
        const int number = index * kTowersPerImage + place;
        const GuildWarTower* tower = tryAt(_towers, number);
        at(places, place)->setVisible(tower != nullptr);
        if (tower) fillTower(*at(places, place), *tower, number + 1);
    }
}

void GuildWarView::fillTower(Widget& place, const GuildWarTower& tower, int number) {
    const bool isFoe = _mapType == MapType::Foe;
    place.find<StarBar>("spb_stars")->setValue(tower.getLostStars());
    GuildWarParts::showTower(place, tower, kSmokeOffset);
    place.find("img_buff")->setVisible(tower.isRuin());
    place.find<Label>("lab_number")->setText(number);

    const std::string server = LoginController::get().getModel().getServerZone(tower.server_id);
    const auto name = place.find<Label>("lab_name");
    name->setText(lang(kTowerName, server, tower.player_name));
    name->setTextColor(isFoe ? kFoeColor : kOwnColor);
    place.find("wt_name")->setPicture(isFoe ? kLightPlate : kDarkPlate);
    place.find<RichLabel>("lab_fight")->setText(lang(kFight, tower.fight));

    // Removed on every fill, so that a refresh neither adds a second animation nor leaves one on a
    // tower where the fight is over.
    Game().UIEffect.removeSpine(place, kFighting);
    if (isFoe && tower.is_battle == 1) Game().UIEffect.addSpineRo(place, kFighting, {.loop = true});
    // The tower is captured by value: `createMap` replaces `_towers`, and a reference into the old
    // list would dangle.
    onClick(place.find("img_tower"), [this, tower] { onTower(tower); });
}

void GuildWarView::onTower(const GuildWarTower& tower) const {
    // Own towers can be looked at in any phase that shows them; the checks below are for attacks.
    if (_mapType == MapType::Own) return GuildWarController::get().reqGetMyGuildBattleInfo(tower.player_id);
    if (_status != GuildWarStatus::Fighting) return TipsController::get().showTips(GuildWarParts::kNotNow);
    // A running battle blocks an attack on another tower. With none, the tower's info is
    // requested; a tap on the tower being fought leads back into that battle.
    const Ref<OneBattleDataVo> battle = BattleController::get().getIsInBattleTime(BATTLE_TYPE::GuildWar);
    if (!battle) return GuildWarController::get().reqGetFoeGuildBattleInfo(tower.player_id);
    if (battle->getRightPlayerId() == tower.player_id) return BattleController::get().playBattle(battle);
    TipsController::get().showTips(kOtherFight);
}

void GuildWarView::refreshTop() {
    // The lists are crossed on purpose: own stars are counted on the foe's towers, and the foe's
    // on ours.
    const int own = starsWon(war().getGuildWarFoeBattleList()), foe = starsWon(war().getGuildWarMyBattleList());
    const auto showGuild = [this](std::string_view side, const std::string& name, int stars, int otherStars) {
        const Ref<Widget> block = find(side);
        block->find<Label>("lab_guild")->setText(name);
        block->find<Label>("lab_stars")->setText(stars);
        const auto mark = block->find<Picturebox>("img_winner");
        // At 5 to 3 only the first guild gets a mark. At 3 to 3 both pass the test, and both get
        // the picture for a draw.
        mark->setVisible(_status == GuildWarStatus::Decided && stars >= otherStars);
        mark->setPicture(stars == otherStars ? kDraw : kWinner);
    };
    showGuild("wt_ownGuild", war().getGuildWarMyGuildName(), own, foe);
    showGuild("wt_foeGuild", war().getGuildWarFoeGuildName(), foe, own);

    // Every refresh comes through here, so without this the timers would pile up.
    killTimer(_countdown);
    // With the flag down, a phase that is already over does not count as ending now. Otherwise the
    // request at its end could bring an update, the update a refresh, and the refresh another
    // request.
    _isCounting = false;
    _countdown = setTimer(1, &GuildWarView::showCountdown);
    // Fills the labels at once, without waiting for the first tick.
    showCountdown();
}

/// The phase may be prolonged, so each tick asks for its end.
void GuildWarView::showCountdown() {
    const Seconds left = war().getMapTime() - serverTime();
    // The end may already have passed, so a negative rest is shown as zero.
    find<Label>("lab_time")->setText(TimeUtil::getHMSByTime(std::max<Seconds>(left, 0)));
    find<Label>("lab_phase")
        ->setText(_status == GuildWarStatus::Fighting ? lang(kChallengesLeft, war().getGuildWarChallengeCount(),
                                                             ConfigManager::getSystemParam(GuildWarParams::kChallenges))
                                                      : lang(kDecided));
    // `exchange` stores the new state and returns the former one, so this holds only on the tick
    // that crosses zero. With 2, 1 and 0 left, it is false, false and true.
    const bool hasEnded = std::exchange(_isCounting, left > 0) && left <= 0;
    if (!hasEnded) return;
    // The labels then stand still until `refreshTop` starts a new countdown.
    killTimer(_countdown);
    if (_status != GuildWarStatus::Fighting) GuildWarController::get().reqGetGuildBattleInfo();
}

void GuildWarView::refreshRank() {
    for (int place = 0; place < kNamedRanks; ++place) {
        const GuildWarRank* entry = tryAt(war().getGuildWarRankList(), place);
        // Place 0 fills `lab_rank1`. A missing entry is overwritten as well, so no name remains
        // from an earlier ranking.
        find<Label>(fmt::format("lab_rank{}", place + 1))->setText(entry ? entry->player_name : lang(kNobody));
    }
}

void GuildWarView::refreshBottom() {
    // The button names the map it leads to, not the one on the screen.
    find<Button>("btn_switch")->setText(lang(_mapType == MapType::Own ? kSeeFoe : kSeeOwn));
    find<Label>("lab_buff")->setText(lang(kBuffLevel, war().getGuildWarBuffLevel(), GuildWarModel::kMaxBuffLevel));
}

void GuildWarView::refreshLogDot() {
    // One dot stands for two logs and goes out only when neither has news.
    UIUtil::setRedDocVisible(
        find("btn_log"), war().getGuildWarRed(GuildWarNews::GuildLog) || war().getGuildWarRed(GuildWarNews::OwnLog));
}

void GuildWarView::refreshBoxDots() {
    for (const auto button : {"btn_boxes", "btn_leftBoxes"})
        UIUtil::setRedDocVisible(find(button), war().getGuildWarRed(GuildWarNews::Boxes));
}

void GuildWarView::refreshTaskDots() {
    // One answer serves both buttons, so they cannot differ.
    const bool isRed = TaskController::get().getModel().hasTaskCanCommit(TaskType::GuildWarAchievement);
    for (const auto button : {"btn_feats", "btn_otherFeats"}) UIUtil::setRedDocVisible(find(button), isRed);
}

void GuildWarView::refreshShopDots() {
    const bool isRed = ShopController::get().getModel().getGuildWarShopRed();
    for (const auto button : {"btn_shop", "btn_otherShop"}) UIUtil::setRedDocVisible(find(button), isRed);
}

/// The main screen still tells of boxes to open.
void GuildWarView::openBoxes() {
    GuildWarController::get().reqGetGuildBattleBox();
    // Only the dots on this screen are hidden. The model keeps its mark, so the next
    // `refreshBoxDots` shows them again if it is still set.
    for (const auto button : {"btn_boxes", "btn_leftBoxes"}) UIUtil::setRedDocVisible(find(button), false);
}
