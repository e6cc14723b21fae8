/*
 * Shows the knockout as tabs of group types, a strip of group numbers and a bracket, with a form
 * for one match. Choosing a type or another group sends a request, and the bracket is drawn when
 * the answer reaches onGroupInfo. _type and _group must hold the new choice before the request
 * goes out, because answers are matched against them. A match asked for from the bracket opens in
 * onWatchMatch, which keeps its id for the form's buttons.
 */
#include "package/uncommonstep/view/UncommonChampionClashView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/Common.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleEvents.h"
#include "package/champion/ChampionController.h"
#include "package/champion/view/TournamentMatch.h"
#include "package/uncommonstep/UncommonStepController.h"
#include "package/uncommonstep/UncommonStepEvents.h"
#include "package/uncommonstep/model/UncommonStepModel.h"

using enum UncommonChampionGroupType;

namespace {

constexpr TextId kTop{608616}, kUndecided{608607}, kNoChampion{608617};
constexpr Color kPlainNumber = Color::hex(0xb5996c), kChosenNumber = Color::hex(0x361e12);
constexpr int kLastRoundOfTop128 = 3, kLastRoundOfTop32 = 5;

UncommonStepController& controller() {
    return UncommonStepController::get();
}

const UncommonStepModel& season() {
    return controller().getModel();
}

// Rounds up to 3 give Top128, 4 and 5 give Top32, and from 6 on it is Top4.
UncommonChampionGroupType typeOfRound(int round) {
    if (round <= kLastRoundOfTop128) return Top128;
    return round <= kLastRoundOfTop32 ? Top32 : Top4;
}

int countGroups(UncommonChampionGroupType type) {
    return type == Top128 ? 16 : type == Top32 ? 4 : 1;
}

}  // namespace

void UncommonChampionClashView::bindAllEvents() {
    onClick("btn_back", [this] { showForm(false); });
    onClick("btn_watch", [this] { BattleController::get().reqBattleVideo(_battle); });
    onClick("btn_see", [this] { ChampionController::get().reqChampionReport(_battle); });
}

void UncommonChampionClashView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::KingUncommon_Champion_Update_Clash_Info, &UncommonChampionClashView::onGroupInfo);
    addGlobalEventHandler(Event::KingUncommon_Champion_Watch_Match, &UncommonChampionClashView::onWatchMatch);
    addGlobalEventHandler(Event::BATTLE_PLAYER_ENDED, [this] { showForm(false); });
}

void UncommonChampionClashView::setUp() {
    _top128 = makePart<KnockoutBracket>(find("wt_top128"));
    _top4 = makePart<KnockoutBracket>(find("wt_top4"));
    _form = makePart<MatchForm>(find("wt_match"));
}

void UncommonChampionClashView::active() {
    // A tab's index is the value of its type less one, so start subtracts one and onChosen adds it
    // back. In round 4 the strip starts on the tab of Top32.
    _types->show({.titles = {lang(kTop, 128), lang(kTop, 16), lang(kTop, 4)},
                  .start = static_cast<int>(typeOfRound(season().getRound())) - 1,
                  .onChosen = whileAlive([this](int tab) { chooseType(GroupType{tab + 1}); })});
}

void UncommonChampionClashView::deactive() {
    _form->stop();
    // Cleared so that the next opening turns to the player's own group again and can play the
    // entrance once more.
    _turnedToOwn.clear();
    _awaitsEntrance = true;
}

// The groups.

void UncommonChampionClashView::chooseType(GroupType type) {
    _type = type;
    _group = 1;
    _marked.reset();
    // Its numbers are those of the former type until the answer comes.
    _groups->setVisible(false);
    controller().reqGetZZTopGroupInfo(_type, _group);
}

void UncommonChampionClashView::chooseGroup(int group) {
    _marked = group;
    showGroupNumbers();
    // std::exchange stores the new group and returns the former one, so a tap on the group already
    // shown moves the mark but sends no request.
    if (std::exchange(_group, group) != group) controller().reqGetZZTopGroupInfo(_type, group);
}

void UncommonChampionClashView::showGroupNumbers() {
    _groups->setRows(countGroups(_type), [this](Widget& item, int index) {
        const int group = index + 1;
        const auto number = item.find<Label>("lab_number");
        number->setText(Common::getChineseNum(group));
        number->setTextColor(group == _marked ? kChosenNumber : kPlainNumber);
        item.find("img_chosen")->setVisible(group == _marked);
        onClick(item, [this, group] { chooseGroup(group); });
    });
}

void UncommonChampionClashView::onGroupInfo(const SC_GET_ZZ_TOP_GROUP_INFO& info) {
    // Quick taps can leave several requests open. An answer for a type or group left since then
    // must not replace the current bracket.
    if (info.group_type != _type || info.group_id != _group) return;
    const bool isDrawn = info.group_info_list.empty() && season().isMatch128Info();
    find("img_empty")->setVisible(isDrawn);
    find("wt_top128")->setVisible(!isDrawn && _type == Top128);
    find("wt_top4")->setVisible(!isDrawn && _type != Top128);
    _groups->setVisible(!isDrawn && _type != Top4);
    if (!isDrawn) showBracket(info);
}

void UncommonChampionClashView::showBracket(const SC_GET_ZZ_TOP_GROUP_INFO& info) {
    find("img_champion")->setVisible(_type == Top4);
    KnockoutBracket& bracket = _type == Top128 ? *_top128 : *_top4;
    bracket.show(info.group_info_list, _type == Top4 ? kNoChampion : kUndecided,
                 whileAlive([this](int number) { controller().reqGetZZchampionVsInfo(_type, number); }));
    if (_type == Top4)
        _turnedToOwn.erase(Top32);
    else
        showGroupStrip();
}

void UncommonChampionClashView::showGroupStrip() {
    // insert() succeeds for the first answer of a type. With own group 5 that answer belongs to
    // group 1, and chooseGroup(5) asks again; the second answer finds the type in the set and just
    // redraws the numbers. An own group of 0 becomes 1, which needs no second request.
    if (!_turnedToOwn.insert(_type).second) return showGroupNumbers();
    const int own = std::max(season().getMyGroupId(_type), 1);
    chooseGroup(own);
    delayCallback(0, [this, own] { _groups->scrollToItem(own - 1); });
}

// A match.

void UncommonChampionClashView::onWatchMatch(const ChampionMatchAnswer& answer) {
    if (!answer.championVsInfoVo) return;
    const ChampionVsInfoVo& match = *answer.championVsInfoVo;
    _battle = match.battle_id;
    showForm(true);
    _form->show(toMatchContent(match, season(), match.getRound() == season().getRound()));
    // The order of the two tests matters: an Update answer leaves _awaitsEntrance untouched, so
    // the entrance is kept for the first answer of another kind.
    if (answer.type != ChampionDefine::RequestType::Update && std::exchange(_awaitsEntrance, false))
        _form->playEntrance();
}

void UncommonChampionClashView::showForm(bool isOpen) {
    find("wt_groups")->setVisible(!isOpen);
    find("wt_form")->setVisible(isOpen);
}
