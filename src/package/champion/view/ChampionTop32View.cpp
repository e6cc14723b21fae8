/*
 * Draws the knockout as pages of groups and a page for the final four, and opens a single match
 * over them. Opening the view requests both brackets, and each answer is drawn straight from its
 * event; only the single match is kept, in _match. A change in the tournament requests everything
 * again as an Update. Answers of that type can lead on by themselves: followBattle asks for the
 * match that took bets, and onWatchMatch starts its replay. Answers of another type only draw.
 */
#include "package/champion/view/ChampionTop32View.h"

#include "core/mvc/ViewKit.h"
#include "package/battle/BattleController.h"
#include "package/champion/ChampionController.h"
#include "package/champion/model/ChampionModel.h"
#include "package/champion/view/TournamentMatch.h"
#include "package/props/view/PropHead.h"

using namespace ChampionDefine;
using Stage = Champion_Battle_Stage;

namespace {

constexpr std::array kGroupTitles{TextId{37064}, TextId{37065}, TextId{37066}, TextId{37067}};
constexpr Color kNameColor{36, 36, 36}, kLoserColor{195, 237, 237};
constexpr double kTurnSeconds = 0.5;

const ChampionModel& cup() {
    return ChampionController::get().getModel();
}

/// One of the two players of a pairing, or nobody.
void showPlace(const Widget& page, int slot, int side, const ChampionPairing* pairing) {
    // Sides count from 1, as the widget names do, so side 2 reads index 1. A missing pairing or a
    // shorter list gives nobody, and the place is blanked.
    const Widget& place = *page.find(fmt::format("wt_{}_{}", slot, side));
    const ChampionPlayer* player =
        pairing && side <= std::ssize(pairing->group_vs_info) ? &pairing->group_vs_info[side - 1] : nullptr;
    // Null while the pairing is undecided, so that the place shows neither won nor lost. Both
    // pointers lead into the same vector, which is why comparing addresses is enough: if the
    // winner is the second player, side 1 has lost and side 2 has won.
    const ChampionPlayer* winner =
        player ? findBy(pairing->group_vs_info, &ChampionPlayer::player_id, pairing->win_player_id) : nullptr;
    const bool hasWon = winner && winner == player, hasLost = winner && winner != player;
    const auto name = place.find<Label>("lab_name");
    name->setText(player ? player->player_name : "");
    name->setTextColor(hasLost ? kLoserColor : kNameColor);
    place.find("img_win")->setVisible(hasWon);
    place.find("img_lost")->setVisible(hasLost);
    lightWay(page, fmt::format("wt_line{}_{}", slot, side), "wt_win", hasWon);
}

// The result points into groups and must not outlive it; onUpdateTop4 passes a temporary list.
const ChampionPairing* findPairing(const std::vector<ChampionGroup>& groups, int number) {
    for (const ChampionGroup& group : groups)
        if (const auto* pairing = findBy(group.group_vs_info, &ChampionPairing::battle_number, number)) return pairing;
    return nullptr;
}

}  // namespace

void ChampionTop32View::bindAllEvents() {
    onClick("btn_left", [this] { turnPage(-1); });
    onClick("btn_right", [this] { turnPage(1); });
    onClick("btn_back", [this] { showForm(false); });
    onClick(find("wt_form")->find("btn_watch"), &ChampionTop32View::watch);
    onClick(find("wt_form")->find("btn_see"), [this] {
        if (_match) ChampionController::get().reqChampionReport(_match->battle_id);
    });
    onClick("btn_myGuess", [] { ChampionController::get().openChampionGuessLogView(); });
    bindEvent(_groups, WidgetEvent::PageIndexChanged, &ChampionTop32View::showGroupTitle);
}

void ChampionTop32View::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::Champion_Update_top32Info, &ChampionTop32View::onUpdateTop32);
    addGlobalEventHandler(Event::Champion_Update_top4Info, &ChampionTop32View::onUpdateTop4);
    addGlobalEventHandler(Event::Champion_Watch_Match, &ChampionTop32View::onWatchMatch);
    addGlobalEventHandler(Event::Champion_Update_Info, &ChampionTop32View::onInfoUpdate);
}

void ChampionTop32View::setUp() {
    _form = makePart<MatchForm>(find("wt_match"));
}

void ChampionTop32View::active() {
    _tabs->show({.onChosen = whileAlive([this](int tab) {
                     find("wt_top32")->setVisible(tab == 0);
                     find("wt_top4")->setVisible(tab == 1);
                 })});
    // Sets the title and the arrows for the page the list already stands on, without waiting for a
    // page change.
    showGroupTitle();
    ChampionController::get().reqTop32Info();
    ChampionController::get().reqTop4Info();
}

void ChampionTop32View::deactive() {
    _form->stop();
}

void ChampionTop32View::onInfoUpdate() {
    ChampionController& champion = ChampionController::get();
    champion.reqTop32Info(RequestType::Update);
    champion.reqTop4Info(RequestType::Update);
    // While the form is open followBattle does nothing, so this request is what keeps the open
    // match up to date.
    if (_isShowForm && _match) champion.reqChampionVsInfo(RequestType::Update, _match->battle_number);
}

void ChampionTop32View::onUpdateTop32(const ChampionTop32Answer& answer) {
    _groups->setItems(answer.list, [this, number = answer.guess_battle_num](Widget& page, const ChampionGroup& group) {
        showPairings(page, group, number);
    });
    // An answer may arrive while a match is open. Then neither the bracket nor the empty notice
    // may appear beside it.
    find("wt_topInfo")->setVisible(!answer.isEmpty && !_isShowForm);
    find("lab_empty")->setVisible(answer.isEmpty && !_isShowForm);
    followBattle(answer.type, answer.list, answer.guess_battle_num);
}

void ChampionTop32View::onUpdateTop4(const ChampionTop4Answer& answer) {
    showPairings(*find("wt_top4"), answer.group_info, answer.guess_battle_num);
    showChampion(answer.group_info);
    // Wraps the one group in a list, so that both brackets go through the same check.
    followBattle(answer.type, {answer.group_info}, answer.guess_battle_num);
}

void ChampionTop32View::showPairings(const Widget& page, const ChampionGroup& group, int guessNumber) {
    const Ref<Widget> guess = page.find("btn_guess");
    // A page has a single button for bets. It stays hidden unless one of the slots below claims
    // it.
    guess->setVisible(false);
    onClick(guess, [] { fireGlobalEvent(Event::Champion_Change_Tab, HallTab::Guess); });
    // The lines of the final four are lit as soon as their match is known.
    const bool lightsUndecided = &page == find("wt_top4").get();
    const auto buttons = page.findNumbered("btn_watch");
    for (int slot = 1; slot <= std::ssize(buttons); ++slot) {
        // Slot 1 takes the last entry. With three pairings, slot 1 reads index 2 and slot 3 reads
        // index 0, the latest match. With only one pairing, slot 1 reads index 0 and the others
        // get a negative index, hence no pairing. So earlier matches keep their slots as later
        // ones are put in front.
        const int index = static_cast<int>(std::ssize(group.group_vs_info)) - slot;
        const ChampionPairing* pairing = index >= 0 ? &group.group_vs_info[index] : nullptr;
        const bool isDecided = pairing && pairing->win_player_id;
        showPlace(page, slot, 1, pairing);
        showPlace(page, slot, 2, pairing);
        lightWay(page, fmt::format("wt_line{}", slot), "select", isDecided || (pairing && lightsUndecided));

        const Ref<Widget>& button = buttons[slot - 1];
        button->setVisible(isDecided);
        if (!pairing) continue;
        onClick(button, [this, number = pairing->battle_number] { openPairing(number); });
        // Bets are offered only in the GUESS stage, and only at the pairing the answer names.
        if (cup().getStage() != Stage::GUESS || pairing->battle_number != guessNumber) continue;
        guess->setVisible(true);
        // Takes the spot of the slot's watch button, which is hidden as long as the pairing is
        // undecided.
        guess->setPosition(button->getPosition());
    }
}

void ChampionTop32View::showChampion(const ChampionGroup& group) {
    // Two semi-finals and the final. With fewer pairings the front entry is not the final yet, and
    // its winner would be shown as champion too early.
    constexpr std::size_t kWithFinal = 3;
    const Ref<Widget> head = find("wt_champion")->find("wt_head");
    head->setVisible(group.group_vs_info.size() >= kWithFinal);
    if (group.group_vs_info.size() < kWithFinal) return;
    // Cleared before the winner is looked up, so an undecided final leaves no head from an earlier
    // drawing.
    PropCell::clear(head);
    const ChampionPairing& final = group.group_vs_info.front();
    if (const auto* winner = findBy(final.group_vs_info, &ChampionPlayer::player_id, final.win_player_id))
        PropHead::createHead(head, winner->player_head, {.fit = true});
}

void ChampionTop32View::showGroupTitle() {
    const int page = _groups->getPageIndex();
    // The page must lie within the four titles, as at throws otherwise. On the last page, index 3,
    // the right arrow is disabled because 3 + 1 is not below 4.
    find<Label>("lab_txt")->setText(lang(kGroupTitles.at(page)));
    setWidgetEnabled(find("btn_left"), page > 0);
    setWidgetEnabled(find("btn_right"), page + 1 < std::ssize(kGroupTitles));
}

void ChampionTop32View::turnPage(int by) {
    // Does not check the range itself; showGroupTitle disables the arrow at either end.
    _groups->scrollToPage(_groups->getPageIndex() + by, kTurnSeconds);
}

void ChampionTop32View::openPairing(int battleNumber) {
    // Must come before showForm, which shows the form at once if a match is still held.
    _match.reset();
    showForm(true);
    ChampionController::get().reqChampionVsInfo(RequestType::Load, battleNumber);
}

void ChampionTop32View::showForm(bool isOpen) {
    _isShowForm = isOpen;
    find("wt_topInfo")->setVisible(!isOpen);
    find("wt_form")->setVisible(isOpen);
    find("btn_back")->setVisible(isOpen);
    find("wt_foot")->restack();
    // Until its answer comes, the last match must not show.
    _form->getRoot()->setVisible(isOpen && _match.has_value());
}

void ChampionTop32View::onWatchMatch(const ChampionMatchAnswer& answer) {
    // Kept even while the form is closed, because watch takes the battle from here. An answer
    // without a match clears it.
    _match = answer.championVsInfoVo;
    if (!_match) return;
    // A match of another round is drawn as fought, whatever stage the tournament is in.
    const bool isCurrent = _match->getRound() == cup().getRound();
    if (_isShowForm) {
        _form->getRoot()->setVisible(true);
        _form->show(toMatchContent(*_match, cup(), isCurrent));
        // The type is tested first, so an Update does not use up the entrance. It plays once in
        // the life of the view.
        if (answer.type != RequestType::Update && std::exchange(_awaitsEntrance, false)) _form->playEntrance();
    }
    // hasNewBattle also records the battle, and does so for answers of every type. A battle
    // already seen by opening the match is therefore no news when the next Update brings it, and
    // its replay does not start by itself. The round is tested first, so that looking at an old
    // match leaves _battle alone.
    const bool isNews = isCurrent && hasNewBattle(*_match, cup(), _battle);
    if (answer.type == RequestType::Update && isNews && !isShopOpen()) watch();
}

void ChampionTop32View::followBattle(RequestType type, const std::vector<ChampionGroup>& groups, int guessNumber) {
    if (type != RequestType::Update || cup().getStage() != Stage::BATTLE || _isShowForm) return;
    // Both brackets come through here, and only one that contains the guessed pairing sends the
    // request.
    if (findPairing(groups, guessNumber)) ChampionController::get().reqChampionVsInfo(RequestType::Update, guessNumber);
}

void ChampionTop32View::watch() {
    if (_match) BattleController::get().reqBattleVideo(_match->battle_id);
}
