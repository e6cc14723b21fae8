/*
 * Shows the best players of one zone for a chosen past season, and lets the player leaf through
 * the seasons. Opening picks the zone, draws the page at once and requests the data; the reply
 * fills _honours and draws again. Each drawing goes from turnTo or onHonours through showSeason to
 * showPlace, which copes with absent data.
 */
#include "package/uncommonstep/view/HistoryRecordView.h"

#include "core/mvc/ViewKit.h"
#include "package/ornament/OrnamentTables.h"
#include "package/uncommonstep/DanTables.h"
#include "package/uncommonstep/UncommonStepController.h"
#include "package/uncommonstep/UncommonStepEvents.h"
#include "package/uncommonstep/model/UncommonStepModel.h"

namespace {

constexpr TextId kSeasonOfZone{31374}, kNobody{820};
constexpr int kGround = 10025;
constexpr double kFigureScale = 0.8, kFigureHeight = 80;

const UncommonStepModel& season() {
    return UncommonStepController::get().getModel();
}

}  // namespace

std::string HistoryRecordView::getPanelBg() const {
    return PathUtil::getBattleBg(kGround);
}

void HistoryRecordView::bindAllEvents() {
    onClick("btn_left", [this] { turnTo(_season - 1); });
    onClick("btn_right", [this] { turnTo(_season + 1); });
    onClick("btn_zone", [] { Game().UI.openUI(UI::UncommonStepZoneListView); });
}

void HistoryRecordView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::UpdateCfdwsGroupRankInfo, &HistoryRecordView::onHonours);
}

void HistoryRecordView::setUp() {
    openUIEffectAction(find("wt_panel"), LEFT_TO_RIGHT);
}

void HistoryRecordView::active(const HistoryRecordArgs& args) {
    _area = args.area.value_or(season().getArea());
    // Starts with the season before the current one: in season 5 it shows 4. In season 1 the 0 is
    // clamped to 1. Until the reply comes, the places read as empty.
    turnTo(season().getSeason() - 1);
    UncommonStepController::get().reqGetCfdwsGroupRankInfo(_area);
}

void HistoryRecordView::deactive() {
    for (HeroFigure& figure : _figures) figure.destroy();
    // The map is keyed by season alone, so entries left here would appear under another zone at
    // the next opening.
    _honours.clear();
}

void HistoryRecordView::onHonours(const SC_GET_CFDWS_GROUP_RANK_INFO& info) {
    // Replaces only the seasons in the reply; the one on show is then redrawn in case it was among
    // them.
    for (const ZoneSeason& past : info.list) _honours[past.season] = past.rank_list;
    showSeason();
}

void HistoryRecordView::turnTo(int number) {
    // A season of 0, before its info has come, counts as 1; std::clamp needs its upper bound not
    // to be below the lower.
    const int latest = std::max(season().getSeason(), 1);
    _season = std::clamp(number, 1, latest);
    find("btn_left")->setVisible(_season > 1);
    find("btn_right")->setVisible(_season < latest);
    showSeason();
}

void HistoryRecordView::showSeason() {
    find<Label>("lab_zone")->setText(lang(kSeasonOfZone, _season, season().getAreaName(_area)));
    const std::vector<ZoneHonour>* players = findValue(_honours, _season);
    // Places count from 1 and the list from 0. A season without data, or with fewer than six
    // players, passes null for the places that are missing.
    for (int place = 1; place <= kPlaces; ++place) showPlace(place, players ? tryAt(*players, place - 1) : nullptr);
}

void HistoryRecordView::showPlace(int place, const ZoneHonour* player) {
    const Ref<Widget> node = find(fmt::format("wt_place{}", place));
    HeroFigure& figure = at(_figures, place - 1);
    // The old figure goes first in either case, so a place that becomes empty does not keep the
    // former player's model.
    figure.destroy();
    node->find("img_title")->setVisible(player != nullptr);
    node->find("wt_fight")->setVisible(player != nullptr);
    node->find<Label>("lab_name")->setText(player ? player->player_name : lang(kNobody));
    if (!player) return;

    node->find<Label>("lab_fight")->setText(player->player_fight);
    node->find("wt_fight")->restack();
    const auto rank = ConfigManager::getDanRankCfg(place);
    if (const auto title = ConfigManager::getTitleCfg(rank ? rank->title_id : 0))
        node->find("img_title")->setPicture(PathUtil::getTitleIcon(title->resource));
    const Ref<Widget> stand = node->find("wt_model");
    figure = addHeroModelByHead(
        *stand, player->player_head,
        {.actions = {"show"}, .scale = kFigureScale, .position = {stand->getWidth() / 2, kFigureHeight}},
        {player->fashion_id, player->fashion_lv});
}
