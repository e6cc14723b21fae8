/*
 * Draws the small map of the war beside the ranking of the servers and the season's rewards.
 * buildMap creates one area and one point for each city and keeps them by city id. showMap then
 * only recolours and restyles these widgets, so it must come after the build. A change in the
 * server list refreshes the ranking and the map, a change in the cities only the map. Tapping a
 * point announces the city by a global event and closes the screen.
 */
#include "package/nationalwar/view/NationalWarMapView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/common/AwardRow.h"
#include "package/common/RankBoard.h"
#include "package/nationalwar/NationalWarController.h"
#include "package/nationalwar/NationalWarEvents.h"
#include "package/nationalwar/model/NationalWarModel.h"
#include "platform/qx/StateContainer.h"

namespace {

constexpr TextId kAllied{600817};
constexpr std::string_view kAlliedColor = "#fffb63";

/// Where the player stands and where he can shop, nothing may cover.
constexpr int kPointOrder = 10, kFrontOrder = 100;
constexpr double kFlagScale = 0.7, kAboveFlag = 60, kAbovePoint = 53;

// The values are the tab's index and the state of sc_page at once, so their order must match both.
enum Page { Servers, Rewards };

const NationalWarModel& model() {
    return NationalWarController::get().getModel();
}

void fillServer(Widget& row, const NationalWarServerVo& server) {
    std::string name = server.getServerName();
    // Allied servers get a coloured mark after the name, which is why the name goes into a rich
    // label.
    if (model().getIsUnionServer(server.server_id)) name += ColorUtil::getColorTxt(lang(kAllied), kAlliedColor);
    row.find("img_flag")->setPicture(NationalWarDefine::FlagName(model().getServerIndex(server.server_id)));
    row.find<RichLabel>("rlab_name")->setText(UIUtil::getCenterText(name));
    row.find<Label>("lab_cities")->setText(std::ssize(model().getCityListByServerId(server.server_id)));
    row.find<RichLabel>("rlab_score")->setText(model().getScoreText(server, ColorUtil::STR_GREEN));
}

}  // namespace

void NationalWarMapView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::NationalWar_UpdateServerList, [this] {
        showServers();
        showMap();
    });
    addGlobalEventHandler(Event::NationalWar_UpdateCityList, &NationalWarMapView::showMap);
}

void NationalWarMapView::active() {
    buildMap();
    showServers();
    showMap();
    _tabs->show({.onChosen = whileAlive([this](int page) { showPage(page); })});
}

void NationalWarMapView::buildMap() {
    // The widgets are kept for the whole season. A build that found no cities leaves _points empty
    // and is tried again at the next opening.
    if (_season == model().getSeason() && !_points.empty()) return;
    _season = model().getSeason();
    for (auto* widgets : {&_points, &_areas}) {
        // Clearing the maps alone would leave the old season's widgets on the screen, as their
        // parents hold them too.
        for (const auto& [cityId, widget] : *widgets) widget->destroy();
        widgets->clear();
    }

    const auto season = model().getSeasonCfg();
    // Without a season the first map is drawn.
    const int mapId = season ? season->map_id : 1;
    find("img_map")->setPicture(PathUtil::getPngPath(fmt::format("nationalwar/mini_map{}", mapId)));
    const Vec2 scale = NationalWarDefine::MiniMapScale(_season), offset = NationalWarDefine::MiniMapOffset(_season);
    const Ref<Widget> areas = find("wt_areas"), points = find("wt_points"), pointTemplate = find("wt_point");
    // A city's id is its place in the list, counted from 1. It is raised only in the last line of
    // the body, so all lines before it, and the copy in the click handler, see the same id.
    for (int cityId = 1; const NationalCityCfg& cfg : model().getCityCfgList()) {
        const auto area = areas->createChild<Picturebox>(toText(cityId));
        area->setPicture(PathUtil::getNationalCityArea(fmt::format("{}/{}", mapId, cityId)));
        area->sizeToPicture();
        area->setPosition(cfg.pos2.x, cfg.pos2.y);
        _areas[cityId] = area;

        const Ref<Widget> point = pointTemplate->clone();
        point->setName(toText(cityId));
        point->setVisible(true);
        // Points use the position on the large map, brought to the small one by scale and offset:
        // x = 1000 with a scale of 0.2 and an offset of 30 gives 230. The areas have a position of
        // their own in pos2 and need no conversion.
        point->setPosition(cfg.pos.x * scale.x + offset.x, cfg.pos.y * scale.y + offset.y);
        points->addChild(point, kPointOrder);
        onClick(point, [this, cityId] {
            fireGlobalEvent(Event::NationalWar_GoToCity, cityId);
            close();
        });
        _points[cityId++] = point;
    }
}

void NationalWarMapView::showMap() {
    for (const int cityId : keysOf(_points)) showCity(cityId);
}

void NationalWarMapView::showCity(int cityId) {
    const NationalWarCityVo* city = model().getCityVo(cityId);
    // A city without a record keeps the look it had.
    if (!city) return;
    const int owner = model().getServerIndex(city->server_id);
    const bool isCapital = model().getCityCfg(cityId).isCapital(), isMine = cityId == model().getMyPositionCity(),
               isShop = model().getIsShopEventCity(cityId);
    // The reference applies to point alone. picture and me are handles of their own.
    const Ref<Widget>&point = _points[cityId], picture = point->find("img_owner"), me = point->find("img_me");
    picture->setPicture(isCapital ? NationalWarDefine::FlagName(owner) : NationalWarDefine::PointName(owner));
    picture->sizeToPicture();
    // Set in both cases, because the widget is reused and its city may have been drawn otherwise
    // before.
    picture->setScale(isCapital ? kFlagScale : 1);
    me->setPositionY(isCapital ? kAboveFlag : kAbovePoint);
    me->setVisible(isMine);
    point->find("img_shop")->setVisible(isShop);
    // Also lowers a point again: when the player moves on, his old city falls from 100 back to 10
    // unless it has a shop.
    point->setZOrder(isMine || isShop ? kFrontOrder : kPointOrder);
    _areas[cityId]->setColor(NationalWarDefine::ServerColor(owner));
}

void NationalWarMapView::showServers() {
    find<List>("pgv_server")->setItems(model().getServerRanking(), &fillServer);
}

void NationalWarMapView::showPage(int page) {
    find<StateContainer>("sc_page")->setState(page);
    // The rewards are filled in only when their page is chosen.
    if (page != Rewards) return;
    const auto season = model().getSeasonCfg();
    find<List>("pgv_reward")
        ->setItems(season ? season->reward : std::vector<NationalAwardCfg>(),
                   [](Widget& row, const NationalAwardCfg& award, int index) {
                       // The rank is the row's place in the table, so index 0 is rank 1.
                       showRank(row, index + 1);
                       showAwards(row.find("lv_awardList"), award.reward);
                   });
}
