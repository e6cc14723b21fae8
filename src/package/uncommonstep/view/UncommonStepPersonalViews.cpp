/*
 * Draws a player's record on two tabs, the whole career and a single season that the arrow buttons
 * step through. The base class works out what is on show and calls showCareer or showSeason. The
 * player's own view answers by asking the server and fills the labels when the notes arrive as an
 * event; the view of a shared card fills them at once from its stored entries. Both paths end in
 * showNotes, a template, so the packet and the shared entry must keep the same field names.
 */
#include "package/uncommonstep/view/UncommonStepPersonalViews.h"

#include "core/mvc/ViewKit.h"
#include "package/chat/ChatController.h"
#include "package/hero/HeroTables.h"
#include "package/props/view/PropHead.h"
#include "package/props/view/PropHero.h"
#include "package/uncommonstep/DanTables.h"
#include "package/uncommonstep/UncommonStepController.h"
#include "package/uncommonstep/UncommonStepEvents.h"
#include "package/uncommonstep/model/UncommonStepModel.h"
#include "package/uncommonstep/view/SeasonParts.h"

namespace {

constexpr TextId kCareer{31381}, kSeason{31382};
enum Page { kCareerPage, kSeasonPage };
/// With what is shared of a season.
constexpr int kSeasonAttr = 2;
/// What a season shows in which the player did not fight.
constexpr int kFirstDan = 1, kFirstScore = 1000;

}  // namespace

void SeasonNotesView::bindFrameEvents() {
    onClick("btn_left", [this] { turn(-1); });
    onClick("btn_right", [this] { turn(1); });
}

void SeasonNotesView::open(int season) {
    openUIEffectAction(find("wt_panel"), LEFT_TO_RIGHT);
    // Both are set before the tabs are shown, because choosing a tab runs showPage, which reads
    // them.
    _season = _lastSeason = season;
    _tabs->show({.onChosen = whileAlive([this] { showPage(); })});
}

void SeasonNotesView::turn(int by) {
    // The upper bound is kept at 1 or more, since std::clamp needs its low bound not to exceed the
    // high one. At season 3 of 3 a step of 1 gives clamp(4, 1, 3), so it stays at 3.
    _season = std::clamp(_season + by, 1, std::max(_lastSeason, 1));
    showPage();
}

void SeasonNotesView::showPage() {
    const bool isSeason = _tabs->getChosen() == kSeasonPage;
    find("btn_left")->setVisible(isSeason && _season > 1);
    find("btn_right")->setVisible(isSeason && _season < _lastSeason);
    find<Label>("lab_heading")->setText(isSeason ? lang(kSeason, _season) : lang(kCareer));
    isSeason ? showSeason(_season) : showCareer();
}

template <class Notes>
void SeasonNotesView::showNotes(const Notes& notes) {
    const auto set = [this](std::string_view name, const auto& value) { find<Label>(name)->setText(value); };
    set("lab_dan", DanRules::getName(notes.dan));
    set("lab_score", notes.score);
    set("lab_bestDan", DanRules::getName(notes.dan_history));
    set("lab_bestScore", notes.score_history);
    set("lab_wins", notes.normal_win_count);
    set("lab_kingWins", notes.king_win_count);
    set("lab_winRate", fmt::format("{}%", notes.normal_win_rate));
    set("lab_kingWinRate", fmt::format("{}%", notes.king_win_rate));
    set("lab_damage", notes.damage);
    set("lab_streak", notes.win_streak);
    showHero(notes.mvp_hero_tid);

    const auto hasRival = static_cast<bool>(notes.opponent_id);
    find("lab_noRival")->setVisible(!hasRival);
    find("wt_rival")->setVisible(hasRival);
    // The rival's fields are left untouched without an id; the hidden block may still hold an
    // earlier rival.
    if (!hasRival) return;
    PropHead::createHead(find("wt_rivalHead"), notes.opponent_head,
                         {.lv = notes.opponent_lvl, .playerId = notes.opponent_id, .fit = true});
    set("lab_rivalName", nameInSeason(notes.opponent_server_id, notes.opponent_name));
    set("lab_rivalFight", notes.opponent_fight_1);
}

void SeasonNotesView::showHero(int tid) {
    const auto hero = ConfigManager::getHeroConfig(tid);
    find("lab_noHero")->setVisible(!hero);
    find("wt_hero")->setVisible(static_cast<bool>(hero));
    // An id without a config row shows the "no hero" label, and the lines below would read through
    // an empty hero.
    if (!hero) return;
    PropHero::createHead(find("wt_heroHead"), tid, {.star = hero->init_star});
    find<Label>("lab_heroName")->setText(hero->name);
}

void UncommonStepPersonalView::bindAllEvents() {
    using enum ChatDefine::channelID;
    onClick("btn_share", [this] { showPropPanel(find("wt_share")); });
    const auto bindShare = [this](std::string_view button, ChatDefine::channelID channel) {
        // The channel is captured by value because the click comes long after this helper has
        // returned. The season is read at the click, so it is the one last shown, even from the
        // career tab.
        onClick(button, [this, channel] {
            hidePropPanel(find("wt_share"));
            ChatController::get().reqChatShare(ChatDefine::ShareType::UncommonStep, channel,
                                               {{kSeasonAttr, getSeason()}});
        });
    };
    bindShare("btn_guild", guild);
    bindShare("btn_world", world);
    bindShare("btn_cross", corssServer);
    find("btn_share")->setVisible(true);
}

void UncommonStepPersonalView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::UpdateSeasonNotesData,
                          [this](const SC_GET_CFDWS_SEASON_NOTES_INFO& notes) { showNotes(notes); });
}

void UncommonStepPersonalView::active() {
    open(UncommonStepController::get().getModel().getSeason());
}

void UncommonStepPersonalView::showCareer() {
    // Season 0 stands for the whole career, here as in a shared card.
    UncommonStepController::get().reqGetCfdwsSeasonNotesInfo(0);
}

void UncommonStepPersonalView::showSeason(int season) {
    UncommonStepController::get().reqGetCfdwsSeasonNotesInfo(season);
}

void UncommonStepSharePersonalView::active(const SC_CHAT_CFDWS_SEASON_NOTES_INFO& card) {
    _notes = card.seasonInfoList;
    // The career entry, season 0, is passed over. A card with entries 0 and 4 opens at 4, which
    // also becomes the last season the arrows reach; a card with none opens at 1.
    const SharedSeasonNote* first = findIf(_notes, [](const SharedSeasonNote& note) { return note.season != 0; });
    open(first ? first->season : 1);
}

void UncommonStepSharePersonalView::showSeason(int season) {
    // A season the card lacks is drawn with the first dan and a score of 1000, both as current and
    // as best. Season 0 comes here too, from showCareer.
    const SharedSeasonNote* note = findBy(_notes, &SharedSeasonNote::season, season);
    showNotes(
        note ? *note
             : SharedSeasonNote{
                   .dan = kFirstDan, .dan_history = kFirstDan, .score = kFirstScore, .score_history = kFirstScore});
}
