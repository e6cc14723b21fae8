/*
 * Drives a matching screen through three states: idle, searching and matched. `showState` is the
 * one place where the state changes, and it derives the shared widgets, the timer and the search
 * effect from the new one. A search only counts timer steps; the result is looked up through
 * `findPlayer` when they run out, not when an answer arrives. The own team is drawn apart from
 * this, on opening and on the line-up and game start events, but through the same `showPlayer` as
 * the found one.
 */
#include "package/common/MatchingView.h"

#include "core/CoreEvents.h"
#include "core/mvc/ViewKit.h"
#include "package/common/Figures.h"
#include "package/formation/FormationController.h"
#include "package/formation/FormationEvents.h"
#include "package/formation/model/TeamDraft.h"
#include "package/formation/model/vo/FormationVo.h"
#include "package/global/KingData.h"
#include "package/login/LoginController.h"
#include "package/login/model/LoginModel.h"
#include "package/tips/TipsController.h"
#include "package/uncommonstep/DanTables.h"
#include "platform/engine/Action.h"

namespace {

constexpr auto kSearchEffect = "E24161_QM", kClashEffect = "E24160_QM";
constexpr Vec2 kSearchOffset{0, -30};
constexpr int kMostDots = 4, kLastStep = 8;
constexpr double kSlideSeconds = 0.2;

std::string zoneOf(int serverId) {
    return LoginController::get().getModel().getServerZone(serverId, {.asText = true});
}

// Only x travels; the widget starts at the height of its rest. Stopping the former move lets a new
// match restart the slide from the edge.
void slideIn(Widget& widget, double from, Vec2 rest) {
    widget.stopAllActions();
    widget.setPosition({from, rest.y});
    widget.runAction(act::moveTo(kSlideSeconds, rest));
}

}  // namespace

void MatchingView::bindFrameEvents() {
    onClick(_match, [this] {
        // Outside the idle state a tap brings only the toast, so this button cannot start a second
        // search over a running one.
        if (_state == State::Idle) return onMatch();
        TipsController::get().showTips(_look.searching);
    });
    onClick("btn_changeForm", [this] { openLineUp(false); });
    onClick("btn_setForm", [this] { openLineUp(true); });
    onClick("btn_fight", [this] { startFight(); });
    find<Button>("btn_changeForm")->setText(lang(_look.lineUp));
    find<Button>("btn_setForm")->setText(lang(_look.lineUp));
}

void MatchingView::addFrameEventHandlers() {
    addGlobalEventHandlers(&MatchingView::showOwnTeam, Event::FORMATION_DATA_UPDATE, Event::GAME_START);
}

void MatchingView::deactiveFrame() {
    _search = 0;
    Game().UIEffect.removeSpine(*find("wt_below"), kSearchEffect);
}

void MatchingView::openLineUp(bool isMatched) {
    FormationController::get().openFormationView({.type = _look.editor, .matching = isMatched});
}

void MatchingView::open() {
    openUIEffectAction(find("wt_panel"), LEFT_TO_RIGHT);
    showOwnTeam();
    showState(findPlayer() ? State::Matched : State::Idle);
}

void MatchingView::search() {
    // The state has to change first: `showState` kills a former timer and zeroes `_search`, and
    // would do the same to the new one if that were set before.
    showState(State::Searching);
    _steps = 0;
    _search = setTimer(getStepSeconds(), &MatchingView::step);
    // The first step is taken at once. The eight steps therefore span seven intervals, 2.1 seconds
    // at the default of 0.3.
    step();
}

void MatchingView::step() {
    ++_steps;
    // The remainder by 5 lets the dots run 1, 2, 3, 4, none, and then over again, so step 6 shows
    // one dot.
    _match->setText(lang(_look.searching) + std::string(_steps % (kMostDots + 1), '.'));
    if (_steps < kLastStep) return;
    // An answer that came at the second step is seen only now, and one that has not come by now
    // counts as nobody found.
    const bool found = findPlayer() != nullptr;
    showState(found ? State::Matched : State::Idle);
    // The timer is stopped and the new state is drawn before the mode hears of the end, so
    // `onSearchEnd` can itself change the state again.
    onSearchEnd(found);
}

void MatchingView::showState(State state) {
    _state = state;
    // The handle is zeroed as it is handed over, so the next change of state does not kill the
    // same timer again.
    killTimer(std::exchange(_search, 0));
    const bool isMatched = state == State::Matched, isSearching = state == State::Searching;
    find("img_placeholder")->setVisible(state == State::Idle);
    find("wt_opponent")->setVisible(isMatched);
    find("img_vs")->setVisible(isMatched);
    find("img_matching")->setVisible(isSearching);
    find("wt_search")->setVisible(!isMatched);
    find("wt_setForm")->setVisible(isMatched);
    // Takes the dots of a search off the button. When a search begins, its first step writes over
    // this text right away.
    _match->setText(lang(_look.match));

    Widget& below = *find("wt_below");
    if (isSearching)
        Game().UIEffect.addSpineRo(below, kSearchEffect, {.offset = kSearchOffset, .loop = true});
    else
        Game().UIEffect.removeSpine(below, kSearchEffect);
    if (isMatched) showFoundPlayer();
    // The hook follows the shared widgets, so a mode can still alter them, and precedes `restack`,
    // which then finds what the mode has shown or hidden.
    onState(state);
    find("wt_search")->restack();
    find("wt_setForm")->restack();
}

void MatchingView::showFoundPlayer() {
    // Nobody found would be a null dereference here, so a mode may switch to `Matched` only while
    // `findPlayer` returns someone.
    const MatchedPlayer& player = *findPlayer();
    showPlayer(player, heroesOf(player.deploy), "wt_opponent");
    // The bust enters from x 0 and the team from the far side of the root. Their rests were read
    // when the view was built, before any slide had moved them.
    slideIn(*find("wt_opponent.wt_bust"), 0, _bust);
    slideIn(*find("wt_opponent.wt_team"), getRoot()->getWidth(), _team);
    if (!_look.clashes) return;
    Widget& clash = *find("img_vs");
    Game().UIEffect.removeSpine(clash, kClashEffect);
    Game().UIEffect.addSpineRo(clash, kClashEffect);
}

void MatchingView::showOwnTeam() {
    const KingData& king = KingData::get();
    MatchedPlayer own{.player_name = king.getPlayerName(),
                      .player_server_id = LoginController::get().getModel().getServerId(),
                      .player_sex = king.getSex(),
                      .dan = getOwnDan(),
                      .player_image = king.getAvatar()};
    TeamDraft team;
    // Without a saved line-up the panel is filled all the same, with no heroes and the defaults of
    // `MatchedPlayer`: formation 1 and power 0.
    if (const Ref<FormationVo> saved = findLineUp(_look.team)) {
        team.loadHeroes(saved);
        own.formation = saved->getFormationId();
        own.player_fight = saved->getFight();
    }
    showPlayer(own, heroesOf(team), "wt_own");
}

void MatchingView::showPlayer(const MatchedPlayer& player, const std::vector<TeamHero>& heroes,
                              std::string_view side) const {
    const Ref<Widget> panel = find(side);
    panel->find<Label>("lab_name")
        ->setText((_look.showsZones ? zoneOf(player.player_server_id) : "") + player.player_name);
    panel->find("img_sex")->setPicture(fmt::format("common_sex{}.png", player.player_sex));
    addPlayerImage(*panel->find<Picturebox>("img_bust"), player.player_image);
    panel->find<Label>("lab_fight")->setText(player.player_fight);
    panel->find("img_formation")->setPicture(PathUtil::getFormationIcon(player.formation));
    showLineUp(*panel, heroes, player.formation);

    const auto dan = ConfigManager::getArenaEliteCfg(player.dan);
    panel->find("wt_dan")->setVisible(static_cast<bool>(dan));
    // Without a table entry for this dan the badge is hidden above, and its label and pictures
    // keep their former content.
    if (!dan) return;
    panel->find<Label>("lab_dan")->setText(lang(dan->name));
    panel->find("img_dan")->setPicture(DanRules::getPicturePath(dan->little_icon));
    panel->find("img_danStep")->setPicture(DanRules::getPicturePath(dan->step_roman_num));
}
