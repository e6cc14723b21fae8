/*
 * Builds the map of a season and draws the marks on its cities. buildMap() clones a widget for
 * each configured city into _cities, and the other methods look cities up there by id and pass
 * over an id they do not find. Marks are drawn either for one city at once, by drawCity(), or for
 * all of them in stages on a timer after a refresh. Event icons are made when first needed, hang
 * on their city and are kept in _events.
 */
#include "core/mvc/ViewKit.h"
#include "package/nationalwar/NationalWarController.h"
#include "package/nationalwar/model/NationalWarModel.h"
#include "package/nationalwar/view/NationalCityMarks.h"
#include "package/nationalwar/view/NationalWarView.h"
#include "package/props/PropsTables.h"

namespace {

constexpr int kFrontOrder = 5000;
/// The second season's map has more cities than room.
constexpr int kCrowdedSeason = 2;
constexpr double kCrowdedScale = 0.8;

constexpr double kStageInterval = 0.067;
// Stages run in this order, one each 0.067 seconds, so the five take about a third of a second.
// Done has to stay last, since reaching it stops the timer.
enum DrawStage { Flags, Fires, Attacks, Sieges, Events, Done };

constexpr auto kShopPicture = "national_shopIcon.png";
/// An event's icon above its city, which is higher where swords show.
constexpr double kEventHeight = 186, kAboveSwords = 20, kImperialShift = -20;

const NationalWarModel& model() {
    return NationalWarController::get().getModel();
}

}  // namespace

void NationalWarView::buildMap() {
    // The same season keeps its widgets, so a refresh only draws marks again; an empty map is
    // built in any case.
    if (_season == model().getSeason() && !_cities.empty()) return;
    _season = model().getSeason();
    for (const auto& [cityId, city] : _cities) city->destroy();
    _cities.clear();
    // The icons are children of the city widgets just destroyed, so only the references are
    // dropped here.
    _events.clear();

    const auto season = model().getSeasonCfg();
    const auto picture = find<Picturebox>("img_bg");
    picture->setPicture(PathUtil::getJpgPath(fmt::format("nationalwar/national_map{}", season ? season->map_id : 1)));
    const Size size = picture->getPictureSize();
    const Ref<Widget> content = find("wt_content"), layer = find("wt_city");
    // A picture without a width falls back on the default size. The height matters beyond the
    // layout, as gotoCity() reckons with it.
    content->setSize(size.width > 0 ? size : NationalWarDefine::kDefaultMapSize);
    content->restack();
    _scroll->setInnerSize(content->getSize());

    // Ids are not in the config: they count from 1 in the order of the list, which leaves 0 free
    // to mean no city.
    for (int cityId = 1; const NationalCityCfg& cfg : model().getCityCfgList()) {
        // The template goes by the city's type: type 2 clones itemCity2.
        const Ref<Widget> city = find(fmt::format("itemCity{}", static_cast<int>(cfg.type)))->clone();
        city->setName(toText(cityId));
        city->setVisible(true);
        city->setPosition(cfg.pos.x, cfg.pos.y);
        city->setScale(_season == kCrowdedSeason ? kCrowdedScale : 1);
        city->find<Label>("lab_name")->setText(cfg.name);
        // A smaller y gives a higher order: a city at y 300 gets 4700 and one at 900 gets 4100, so
        // neighbours overlap the same way throughout.
        layer->addChild(city, kFrontOrder - static_cast<int>(cfg.pos.y));
        // The id is held by value, because the counter moves on below.
        onClick(city, [this, cityId] {
            gotoCity(cityId);
            NationalWarController::get().openNationalWarCityView(cityId);
        });
        _cities[cityId++] = city;
    }
}

void NationalWarView::gotoCity(int cityId) {
    const Ref<Widget>* city = findValue(_cities, cityId);
    if (!city) return;
    const Vec2 place = (*city)->getPosition();
    // Puts the city in the middle of the view, with y turned round for the scroller. In a view of
    // 800 by 600 on a map 2000 high, a city at (1000, 500) gives x 1000 - 400 = 600 and y 2000 -
    // 500 - 300 = 1200. Near an edge the result can be negative, and it is passed on as it is.
    _scroll->scrollTo(
        {place.x - _scroll->getWidth() / 2, find("wt_content")->getHeight() - place.y - _scroll->getHeight() / 2});
}

/// Who has not had the guide yet sees the capital, where it begins.
void NationalWarView::gotoMyCity() {
    const NationalWarCityVo* capital = model().getMyServerCity();
    gotoCity(capital && NationalWarController::get().getIsNeedGuide() ? capital->id : model().getMyPositionCity());
}

void NationalWarView::showCapitalNames() {
    // These names replace the configured ones that buildMap() writes, so this has to run after it.
    for (const NationalWarCityVo& capital : model().getServerCityList())
        if (const Ref<Widget>* city = findValue(_cities, capital.id))
            (*city)->find<Label>("lab_name")->setText(capital.getServerName());
}

void NationalWarView::drawInStages() {
    // A refresh in the middle of a run starts over from the flags; two timers would share
    // _drawStage and skip stages for each other.
    killTimer(_drawTimer);
    _drawStage = Flags;
    _drawTimer = setTimer(kStageInterval, [this] {
        using namespace NationalCityMarks;
        for (const auto& [cityId, city] : _cities) {
            switch (_drawStage) {
                case Flags:
                    showFull(*city, cityId);
                    showFlag(*city, cityId);
                    break;
                case Fires: showFire(*city, cityId); break;
                case Attacks: showAttack(*city, cityId, cityId == _guideTarget); break;
                case Sieges: showBesieged(*city, cityId); break;
                case Events: showEvent(cityId); break;
                default: break;
            }
        }
        // After the events the stage goes from 4 to 5, which is Done, and the timer stops in that
        // same call.
        if (++_drawStage >= Done) killTimer(_drawTimer);
    });
}

void NationalWarView::drawCity(int cityId) {
    using namespace NationalCityMarks;
    const Ref<Widget>* city = findValue(_cities, cityId);
    if (!city) return;
    showFull(**city, cityId);
    showFire(**city, cityId);
    showFlag(**city, cityId);
    // The guide's target shows swords here too, so a redraw in the middle of the guide does not
    // take them away.
    showAttack(**city, cityId, cityId == _guideTarget);
    showBesieged(**city, cityId);
    showEvent(cityId);
}

void NationalWarView::drawAll() {
    for (const int cityId : keysOf(_cities)) drawCity(cityId);
}

void NationalWarView::showEvents() {
    for (const int cityId : keysOf(_cities)) showEvent(cityId);
}

void NationalWarView::showEvent(int cityId) {
    const Ref<Widget>* city = findValue(_cities, cityId);
    if (!city || !model().getCityVo(cityId)) return;
    const NationalWarEventCityVo* event = model().getEventCityVo(cityId);
    Ref<Widget>* known = findValue(_events, cityId);
    const bool runs = event && !event->getIsEnd();
    // An icon whose event is over is only hidden, and the next event in this city uses it again.
    if (known) (*known)->setVisible(runs);
    if (!runs) return;

    if (!known) {
        const Ref<Widget> icon = find("eventItem")->clone();
        icon->setVisible(true);
        const bool isImperial = model().getCityCfg(cityId).type == NationalCityCfg::Type::Imperial;
        // The icon sits at half the city's width, moved 20 to the left for an imperial city. Its
        // height is 186, or 206 if the city can be attacked when the icon is made.
        icon->setPosition((*city)->getWidth() / 2 + (isImperial ? kImperialShift : 0),
                          kEventHeight + (model().getIsCanAttack(cityId) ? kAboveSwords : 0));
        (*city)->addChild(icon);
        known = &(_events[cityId] = icon);
    }
    // An event without an item, or with one that has no config, gets the shop's picture.
    const auto item = ConfigManager::getItemConfig(event->getItemId().value_or(0));
    (*known)->find("img_icon")->setPicture(item ? PathUtil::getItemIconPath(item->icon) : kShopPicture);
    (*known)->find<Label>("lab_time")->setText(event->getEndTimeStr());
}
