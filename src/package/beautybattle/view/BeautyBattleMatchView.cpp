/*
 * Shows the player's teams and the opponent's, asks for a match or an early start, and lets own
 * teams change places. The server's answers come in through onMatch(), which compares them with
 * _match to see which teams are new, draws the rows and then replaces _match. A new team goes
 * through reveal() and slideIn(). A battleTime above 0 marks a pending fight and switches the
 * controls. Until the answer, and a reveal if there is one, is over, _request and _isRevealing
 * hold back further actions.
 */
#include "package/beautybattle/view/BeautyBattleMatchView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/ServerClock.h"
#include "package/beautybattle/BeautyBattleController.h"
#include "package/beautybattle/model/BeautyBattleModel.h"
#include "package/beautybattle/view/ContestTexts.h"
#include "package/common/Figures.h"
#include "package/common/TeamRow.h"
#include "package/formation/FormationController.h"
#include "package/tips/TipsController.h"
#include "platform/engine/Action.h"
#include "platform/qx/Checkbox.h"

namespace {

constexpr TextId kStart{614651}, kFindOpponent{614652}, kStartsIn{31380};
constexpr int kTeams = 3, kFieldHeroes = 5;

constexpr auto kReveal = "E55026_QM";
constexpr double kRevealHeight = 20, kRevealSpeed = 0.5;
/// Where the two halves of a team come from, and where they rest.
constexpr double kInfoStart = 1000, kInfoPlace = 410, kPowerStart = -500, kPowerPlace = 76, kSlideSeconds = 0.5;

/// What a camp's half of the screen looks like.
struct CampLook {
    std::string_view ground, badge, placeBadge;
};
// Indexed by camp from 0, so the other side's look is at 1 - ownCamp.
constexpr std::array kCampLooks{CampLook{"beauty_battle_38.png", "beauty_battle_46.png", "beauty_battle_39.png"},
                                CampLook{"beauty_battle_37.png", "beauty_battle_47.png", "common_3007.png"}};

/// None for a place without a team, or for a team without heroes.
const ContestTeam* findTeam(const std::map<int, ContestTeam>& teams, int place) {
    const ContestTeam* team = findValue(teams, place);
    return team && !team->heroData.empty() ? team : nullptr;
}

std::vector<TeamHero> heroesOf(const ContestTeam& team) {
    std::vector<TeamHero> heroes;
    for (const ContestHero& hero : team.heroData) {
        const int number = static_cast<int>(heroes.size()) + 1;
        // Heroes are numbered in the order received. The fifth stands in cell 5, while the sixth
        // goes to the alternate's cell.
        const int cell = number > kFieldHeroes ? FormationDefine::AlternatePos::Pos1 : number;
        heroes.push_back({.tid = hero.tid, .look = {.star = hero.star, .lv = hero.lv}, .cell = cell});
    }
    return heroes;
}

}  // namespace

void ActivityBeautyBattleMatchView::bindAllEvents() {
    onClick("btn_lineUps", [this] {
        // The line-up can't be opened during a request or a reveal, whose answer could still
        // change the teams shown.
        if (checkFree()) FormationController::get().openBeautyBattleFormationView();
    });
    onClick("btn_match", &ActivityBeautyBattleMatchView::matchOrStart);
    onClick("btn_swap1", [this] { swapWithNext(1); });
    onClick("btn_swap2", [this] { swapWithNext(2); });
    onClick("cb_skip", [this] { contest().reqBeautyBattleIsSkip(find<Checkbox>("cb_skip")->isChecked()); });
}

void ActivityBeautyBattleMatchView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::EventBeautyBattleMatchInfo, &ActivityBeautyBattleMatchView::onMatch);
}

void ActivityBeautyBattleMatchView::setUp() {
    const BeautyBattleData* data = contestData();
    // Camp 2 becomes index 1; camp 1, or no data at all, becomes index 0.
    const int ownCamp = data && data->playerTeam == 2 ? 1 : 0;
    find<Checkbox>("cb_skip")->setChecked(data && data->info.isSkip);
    for (const Side side : {kOwn, kOther}) {
        const CampLook& look = kCampLooks.at(side == kOwn ? ownCamp : 1 - ownCamp);
        const Ref<Widget> half = find(side == kOwn ? "wt_own" : "wt_other");
        half->setPicture(look.ground);
        half->find("img_camp")->setPicture(look.badge);
        for (int place = 1; place <= kTeams; ++place) {
            const Ref<Widget> row = getRow(side, place);
            row->setPicture(ownCamp == 0 ? "beauty_battle_36.png" : "beauty_battle_35.png");
            row->find("img_place")->setPicture(look.placeBadge);
            row->find<Label>("lab_place")->setText(teamName(place - 1));
            const Ref<Widget> shadow = row->find("img_shadow");
            // The other side uses shadows 1 to 3 and the own side 4 to 6: place 2 is shadow_2
            // there and shadow_5 here.
            shadow->setPicture(PathUtil::getPngPath(
                fmt::format("activity_beauty_battle/shadow_{}", side == kOwn ? kTeams + place : place)));
            shadow->sizeToPicture();
        }
    }
}

void ActivityBeautyBattleMatchView::active() {
    _match = {};
    // With _hasMatch cleared, the first answer after opening shows its teams at once and doesn't
    // reveal them as new.
    _hasMatch = _isRevealing = _isSwapping = false;
    _countdown = 0;
    for (const Side side : {kOwn, kOther})
        for (int place = 1; place <= kTeams; ++place) showRow(side, place, {});
    showControls();
    contest().reqBeautyBattleMatchInfo();
}

// Runs on closing and before each new match is drawn, so that no clouds from an earlier answer
// remain on a row or later call slideIn() for it.
void ActivityBeautyBattleMatchView::stopReveals() {
    _isRevealing = false;
    for (const Side side : {kOwn, kOther})
        for (int place = 1; place <= kTeams; ++place)
            Game().UIEffect.removeSpine(*getRow(side, place)->find("wt_matching"), kReveal);
}

Ref<Widget> ActivityBeautyBattleMatchView::getRow(Side side, int place) const {
    return find(side == kOwn ? "wt_own" : "wt_other")->find(fmt::format("wt_team{}", place));
}

// What the server says.

void ActivityBeautyBattleMatchView::onMatch(const ContestMatch& match) {
    stopReveals();
    // Teams are revealed only if an earlier answer is there to compare with, the player doesn't
    // skip, and the fight is still ahead.
    const bool canReveal = _hasMatch && !find<Checkbox>("cb_skip")->isChecked() && match.battleTime > serverTime();
    for (const Side side : {kOwn, kOther}) {
        const Teams &before = side == kOwn ? _match.myData : _match.targetData,
                    &after = side == kOwn ? match.myData : match.targetData;
        for (int place = 1; place <= kTeams; ++place) {
            // The row is filled first; reveal() then hides the finished heroes until slideIn()
            // brings them back.
            showRow(side, place, after);
            if (canReveal && isNews(before, after, place)) reveal(side, place);
        }
    }
    // Replaced only after the loop, where before still refers to the old _match.
    _match = match;
    _hasMatch = true;
    // When something is being revealed, slideIn() ends the request instead, so the button stays
    // blocked for the animation.
    if (!_isRevealing) _request.end();
    showControls();
}

// Only a place that had no team with heroes counts. One team replaced by another is drawn without
// a reveal.
bool ActivityBeautyBattleMatchView::isNews(const Teams& before, const Teams& after, int place) const {
    return !findTeam(before, place) && findTeam(after, place);
}

void ActivityBeautyBattleMatchView::showRow(Side side, int place, const Teams& teams) {
    const Ref<Widget> row = getRow(side, place);
    const ContestTeam* team = findTeam(teams, place);
    row->find("wt_matching")->setVisible(!team);
    // Set even when heroes are shown, because an earlier reveal() may have hidden the shadow.
    row->find("img_shadow")->setVisible(true);
    row->find("wt_heroes")->setVisible(team != nullptr);
    if (!team) return;
    showTeam(*row->find("wt_heroes"), {.name = team->name, .fight = toText(team->fight), .heroes = heroesOf(*team)});
    row->find<Label>("lab_level")->setText(lang(ContestTexts::kLevel, team->lv));
}

void ActivityBeautyBattleMatchView::reveal(Side side, int place) {
    _isRevealing = true;
    const Ref<Widget> row = getRow(side, place), cover = row->find("wt_matching");
    // showRow() has just hidden the cover because the team is known, but the clouds hang on it and
    // need it visible.
    cover->setVisible(true);
    row->find("img_shadow")->setVisible(false);
    row->find("wt_heroes")->setVisible(false);
    // With a cover 100 high the offset is 20 - 50 = -30.
    const Ref<SpineWidget> clouds = Game().UIEffect.addSpineRo(
        *cover, kReveal, {.offset = {0, kRevealHeight - cover->getHeight() / 2}, .loop = true});
    clouds->animation->setTimeScale(kRevealSpeed);
    // At half speed one loop takes twice its normal time. The effect would go on looping, so
    // slideIn() removes it after the first round. The wrapper keeps the callback from running on a
    // destroyed view.
    clouds->animation->registerOneLoopCompleteHandler(whileAlive([this, side, place] { slideIn(side, place); }));
}

void ActivityBeautyBattleMatchView::slideIn(Side side, int place) {
    const Ref<Widget> row = getRow(side, place), cover = row->find("wt_matching");
    Game().UIEffect.removeSpine(*cover, kReveal);
    cover->setVisible(false);
    row->find("wt_heroes")->setVisible(true);
    const auto slide = [&row](std::string_view part, double from, double to) {
        const Ref<Widget> block = row->find(part);
        // A slide still running would pull the block away from its new start.
        block->stopAllActions();
        block->setPositionX(from);
        block->runAction(act::moveTo(kSlideSeconds, {to, block->getPosition().y}));
    };
    // The halves come from opposite sides: the info moves left from 1000 to 410, the power right
    // from -500 to 76, both within half a second.
    slide("wt_info", kInfoStart, kInfoPlace);
    slide("wt_power", kPowerStart, kPowerPlace);
    _isRevealing = false;
    _request.end();
}

void ActivityBeautyBattleMatchView::showControls() {
    setWidgetEnabled(find("btn_lineUps"), !isPending());
    find<Button>("btn_match")->setText(lang(isPending() ? kStart : kFindOpponent));
    find("cb_skip")->setVisible(!isPending());
    for (const auto part : {"btn_swap1", "btn_swap2", "lab_countdown"}) find(part)->setVisible(isPending());
    if (!isPending()) return;
    // A handle of 0 means that no timer runs, so repeated calls don't start a second one. If the
    // time is already up, the call below ends the new timer at once.
    if (_countdown == 0) _countdown = setTimer(1, &ActivityBeautyBattleMatchView::showCountdown);
    showCountdown();
}

void ActivityBeautyBattleMatchView::showCountdown() {
    const Seconds left = secondsUntil(_match.battleTime);
    find<Label>("lab_countdown")->setText(lang(kStartsIn, left));
    find("lab_countdown")->setVisible(left > 0);
    // Resetting the handle lets showControls() start a timer for a later match. isPending() stays
    // true, since battleTime itself isn't cleared.
    if (left == 0) killTimer(std::exchange(_countdown, 0));
}

// What the player does.

bool ActivityBeautyBattleMatchView::checkFree() {
    // During a reveal the request isn't asked as well, so the player gets a single tip.
    if (_isRevealing) TipsController::get().showTips(kUnderWay);
    return !_isRevealing && _request.checkOver();
}

void ActivityBeautyBattleMatchView::matchOrStart() {
    // The mark set here is lifted in onMatch() or, after a reveal, in slideIn().
    if (!checkFree() || !_request.begin(find("btn_match"))) return;
    isPending() ? contest().reqBeautyBattleBattleStart() : contest().reqBeautyBattleMatch();
}

void ActivityBeautyBattleMatchView::swapWithNext(int place) {
    if (!checkFree() || _isSwapping) return;
    // Two places without heroes have nothing to swap; one filled place is enough, and its team
    // moves to the empty one.
    if (!findTeam(_match.myData, place) && !findTeam(_match.myData, place + 1)) return;
    _isSwapping = true;
    glideToSwap(getRow(kOwn, place), getRow(kOwn, place + 1), whileAlive([this, place] {
                    _isSwapping = false;
                    Teams& teams = _match.myData;
                    // The index operator adds an empty entry for a missing place. findTeam()
                    // treats that as no team, so the row shows its silhouette.
                    std::swap(teams[place], teams[place + 1]);
                    for (const int each : {place, place + 1}) showRow(kOwn, each, teams);
                    std::vector<ContestTeamId> order;
                    // While a fight is pending the ids go out in their new order: A, B, C with
                    // places 1 and 2 swapped is sent as B, A, C. Before a match the list is sent
                    // empty.
                    if (isPending())
                        for (int each = 1; each <= kTeams; ++each) order.push_back(teams[each].id);
                    contest().reqBeautyBattleMatchList(order);
                }));
}
