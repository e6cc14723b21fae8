/*
 * Shows one city of the war with its picture, its yields, its players page by page and the buttons
 * to attack, move or shop. Opening it draws what the model holds and asks the server for the
 * players; onCityInfo brings them, and onCitiesUpdated asks again when this city has changed.
 * _cityId ties the lookups together, while _players and _page hold the list on show. Attacks and
 * moves first pass through a refusal function, whose notice ends the action.
 */
#include "package/nationalwar/view/NationalWarCityView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/ServerClock.h"
#include "package/common/CommonTexts.h"
#include "package/common/Figures.h"
#include "package/formation/FormationController.h"
#include "package/friend/FriendController.h"
#include "package/nationalwar/NationalWarController.h"
#include "package/nationalwar/NationalWarEvents.h"
#include "package/nationalwar/model/NationalWarModel.h"
#include "package/nationalwar/view/NationalWarGround.h"
#include "package/tips/TipsController.h"
#include "package/viewmaster/FrameGeometry.h"

namespace {

constexpr TextId kEnded{600401}, kNotOpen{600402};
constexpr TextId kOwnCity{600403}, kAlliedCity{600404}, kCapital{600809}, kNotNear{600405}, kNoAttacks{600406};
constexpr TextId kHere{600407}, kForeignCapital{600815}, kForeignCity{600408}, kFull{600409}, kNoRoad{606834};
constexpr TextId kCutOff{600410}, kNoMoves{600411}, kAskToMove{606828};
constexpr TextId kNoCard{600806}, kHeldFor{606802};

constexpr auto kSoldier = "H59001_QM";
constexpr double kHideDelay = 5, kFadeTime = 0.2;
/// How far the panel sinks as it goes.
constexpr double kSink = 120;
// The fade action counts opacity up to 255, while the widget's alpha runs from 0 to 1.
constexpr double kOpaque = 255;

NationalWarController& war() {
    return NationalWarController::get();
}

const NationalWarModel& model() {
    return war().getModel();
}

/// What keeps the player from attacking the city; none if nothing does.
TextId refuseAttack(int cityId) {
    // The first obstacle found is the one told, so the order decides between several: a distant
    // allied city is refused as allied, not as out of reach.
    if (model().getIsEnd()) return kEnded;
    if (model().getIsNotOpen()) return kNotOpen;
    if (model().getIsMyCity(cityId)) return kOwnCity;
    if (model().getIsMyUnionCity(cityId)) return kAlliedCity;
    if (model().getCityCfg(cityId).isCapital()) return kCapital;
    // The search runs through the neighbours of the target for the city where the player stands.
    if (!contains(model().getCityCfg(cityId).near, model().getMyPositionCity())) return kNotNear;
    return model().getAttackCount() <= 0 ? kNoAttacks : TextId{};
}

/// The same for moving there. Only a city at war takes one of his moves.
TextId refuseMove(const NationalWarCityVo& city) {
    if (model().getIsEnd()) return kEnded;
    if (model().getIsNotOpen()) return kNotOpen;
    if (model().getMyPositionCity() == city.id) return kHere;
    const bool isMine = model().getIsMyCity(city.id);
    // Comes before the alliance is looked at, so an ally's capital is refused as well.
    if (model().getCityCfg(city.id).isCapital() && !isMine) return kForeignCapital;
    if (!isMine && !model().getIsMyUnionCity(city.id)) return kForeignCity;
    if (model().getIsFull(city)) return kFull;
    if (model().getGotoPath(city.id).empty()) return kNoRoad;
    if (!model().getIsCanTransfer(city.id)) return kCutOff;
    return city.getIsWar() && model().getTransferCount() <= 0 ? kNoMoves : TextId{};
}

}  // namespace

void NationalWarCityView::bindAllEvents() {
    onClick("btn_attack", &NationalWarCityView::attack);
    onClick("btn_move", &NationalWarCityView::move);
    onClick("btn_shop", &NationalWarCityView::openMarket);
    onClick("btn_last", [this] { turnPage(-1); });
    onClick("btn_next", [this] { turnPage(1); });
    onClick("btn_info", &NationalWarCityView::toggleInfo);
}

void NationalWarCityView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::NationalWar_CityInfo, &NationalWarCityView::onCityInfo);
    addGlobalEventHandler(Event::NationalWar_UpdateCityList, &NationalWarCityView::onCitiesUpdated);
    addGlobalEventHandler(Event::NationalWar_UpdateEventCity, &NationalWarCityView::showButtons);
}

void NationalWarCityView::setUp() {
    layNationalGround(*find("wt_bg"));
    FrameGeometry::cover(*find("wt_hud"), FrameGeometry::betweenBars());
}

void NationalWarCityView::active(const NationalWarCityArgs& args) {
    // Cleared before anything is drawn, so that no players or page of a city shown earlier appear
    // while the answer is under way.
    _cityId = args.cityId;
    _players.clear();
    _page = 0;
    _guideHeldSince.reset();
    war().reqNationalCityInfo(_cityId);
    // Starts in the middle: a greatest offset of 400 gives 200.
    _scroll->scrollTo(_scroll->getMaxOffset() * 0.5);

    showPicture();
    showInfo();
    showPlayers();
    showButtons();
    showBesieged();
    _isInfoShown = true;
    // Stops a fade that may still run and sets the open state by hand, so that the panel agrees
    // with _isInfoShown.
    _info->stopAllActions();
    _info->setAlpha(1);
    _info->setPositionY(0);
    find("btn_info")->setFlippedY(false);
    // The delayed call toggles instead of hiding, so the panel has to count as shown by now.
    _hiding = delayCallback(kHideDelay, &NationalWarCityView::toggleInfo);
    setTimer(1, &NationalWarCityView::showHeldTime);
    // Fills the label at once instead of leaving it to the timer.
    showHeldTime();
    checkGuide();
}

void NationalWarCityView::onCityInfo(const SC_NATIONAL_CITY_INFO& info) {
    // An answer can arrive after the view has moved on to another city; it is dropped then.
    if (info.cityId != _cityId) return;
    _players = info.players;
    // The new list can be shorter: index 2 falls back to 0 when one page is left. As there is at
    // least one page, the index can't become negative.
    _page = std::min(_page, getPageCount() - 1);
    showPlayers();
    showInfo();
    showButtons();
}

void NationalWarCityView::onCitiesUpdated(const std::vector<int>& cityIds) {
    // The answer redraws the rest.
    if (contains(cityIds, _cityId))
        war().reqNationalCityInfo(_cityId);
    else
        showButtons();
    // Needed in both cases, since onCityInfo doesn't redraw this mark.
    showBesieged();
}

/// The imperial city looks like a capital.
void NationalWarCityView::showPicture() {
    using Type = NationalCityCfg::Type;
    const NationalCityCfg& cfg = model().getCityCfg(_cityId);
    const Type look = cfg.type == Type::Imperial ? Type::Capital : cfg.type;
    // The number of the type is part of the picture's name, so renumbering the enum would load
    // other pictures.
    find("img_city")->setPicture(PathUtil::getNationalCityIcon(fmt::format("city_type{}", static_cast<int>(look))));
    find<Label>("lab_name")->setText(cfg.name);
}

void NationalWarCityView::showBesieged() {
    find("img_besieg")->setVisible(model().getIsBesieged(_cityId));
}

void NationalWarCityView::showHeldTime() {
    // A copy, so that the guide's time can replace the real one without changing the model. A city
    // without a record gets a default one, and an empty text hides the label.
    NationalWarCityVo city = model().getCityVo(_cityId) ? *model().getCityVo(_cityId) : NationalWarCityVo{};
    if (_guideHeldSince) city.occupied_time = *_guideHeldSince;
    const std::string time = city.getOccupiedTimeStr();
    const auto label = find<Label>("lab_time");
    label->setVisible(!time.empty());
    label->setText(lang(kHeldFor, time));
}

void NationalWarCityView::showInfo() {
    const NationalWarCityVo* city = model().getCityVo(_cityId);
    const NationalWarEventCityVo* event = model().getEventCityVo(_cityId);
    // A shop has its own button, and an event that is over brings nothing more, so neither shows a
    // profit here.
    const bool yields = event && !event->getIsShop() && !event->getIsEnd();
    find<Label>("lab_owner")->setText(city ? city->getServerName() : "");
    find<Label>("lab_players")
        ->setText(lang(CommonText::kFraction, _players.size(), model().getCityCfg(_cityId).num_limit));
    find<Label>("lab_attr")->setText(model().getCityAttr(_cityId));
    find<Label>("lab_profit")->setText(model().getCityProfit(_cityId));
    find("wt_event")->setVisible(yields);
    find<Label>("lab_event")->setText(yields ? event->getProfit() : "");
    _info->restack(Fit::Self);
}

void NationalWarCityView::showButtons() {
    // The colour is a hint only: attack and move run their own checks on a click and tell the
    // reason for a refusal.
    find("btn_attack")->setGray(!model().getIsICanAttack(_cityId));
    find("btn_move")->setGray(!model().getIsCanTransfer(_cityId));
    find("btn_shop")->setVisible(model().getIsShopEventCity(_cityId));
}

int NationalWarCityView::getPageCount() const {
    constexpr int kSize = NationalWarDefine::Player_Num_Per_Page;
    // Rounds up, so with 4 to a page 9 players need (9 + 3) / 4 = 3 pages. The lower bound of 1
    // makes an empty city read as page 1 of 1.
    return std::max(1, (static_cast<int>(_players.size()) + kSize - 1) / kSize);
}

void NationalWarCityView::turnPage(int by) {
    const int page = std::clamp(_page + by, 0, getPageCount() - 1);
    // The exchange stores the new page and returns the old one, so at either end, where the clamp
    // changes nothing, nothing is redrawn.
    if (std::exchange(_page, page) != page) showPlayers();
}

void NationalWarCityView::showPlayers() {
    find<Label>("lab_page")->setText(lang(CommonText::kFraction, _page + 1, getPageCount()));
    for (int slot = 0; const Ref<Widget>& figure : _figures) {
        // With 4 to a page, page index 1 reads players 4 to 7. There have to be as many figures as
        // players per page, or some would be skipped or shown twice.
        const auto* player = tryAt(_players, _page * NationalWarDefine::Player_Num_Per_Page + slot++);
        figure->setVisible(player != nullptr);
        if (!player) continue;
        // The figures are reused from page to page, so the soldier is added only while the node is
        // empty.
        if (figure->find("wt_figure")->getChildren().empty()) addSpineToNode(*figure->find("wt_figure"), kSoldier);
        figure->find<Label>("lab_player")->setText(player->player_name);
        // The id is copied into the handler, because _players is replaced by the next answer.
        onClick(figure, [id = player->player_id] {
            // An id of "0" has no card to ask for.
            if (id.value == "0") return TipsController::get().showTips(kNoCard);
            FriendController::get().reqPlayerInfo(id, Player_Source::NationalWar, CardFunType::NationalWar);
        });
    }
}

void NationalWarCityView::toggleInfo() {
    // Drops the pending automatic toggle, or a panel that the player has just switched would soon
    // switch back.
    stopDelayCallback(std::exchange(_hiding, nullptr));
    _isInfoShown = !_isInfoShown;
    // The time shrinks with the distance left, so a change of direction midway keeps the speed:
    // from alpha 0.25 to 1 it takes 0.2 * 0.75 = 0.15 seconds.
    const double target = _isInfoShown ? 1 : 0, seconds = kFadeTime * std::abs(target - _info->getAlpha());
    _info->stopAllActions();
    _info->runAction(act::spawn(act::moveTo(seconds, {_info->getPosition().x, _isInfoShown ? 0 : -kSink}),
                                act::fadeTo(seconds, kOpaque * target)));
    find("btn_info")->setFlippedY(!_isInfoShown);
}

void NationalWarCityView::attack() const {
    // Checked before the formation opens. The battle is requested only from its callback, which
    // holds a copy of the city's id and doesn't need this view.
    if (const TextId refusal = refuseAttack(_cityId)) return TipsController::get().showTips(refusal);
    FormationController::get().openFormationView(
        {.type = Formation_Tab_Type::Main,
         .callBack = detached([cityId = _cityId](bool) { war().reqNationalBattleCity(cityId); })});
}

void NationalWarCityView::move() const {
    const NationalWarCityVo* city = model().getCityVo(_cityId);
    if (!city) return;
    if (const TextId refusal = refuseMove(*city)) return TipsController::get().showTips(refusal);
    // Peaceful cities are entered at once; since a city at war costs a move, the player has to
    // confirm first.
    if (!city->getIsWar()) return war().reqNationalMoveCity(_cityId);
    TipsController::get().openCustomTipsMessageView(
        lang(kAskToMove), detached([cityId = _cityId] { war().reqNationalMoveCity(cityId); }));
}

void NationalWarCityView::openMarket() const {
    const NationalWarEventCityVo* event = model().getEventCityVo(_cityId);
    // getIsShop has to be asked before the shop id is dereferenced.
    if (event && event->getIsShop())
        war().openNationalCityShop(static_cast<ShopDefine::SHOP_TYPE>(*event->getShopId()), _cityId);
}

void NationalWarPlayerInfoView::onHeroItemClick(const PlayerId& player, const HeroId& hero) {
    FriendController::get().reqGetHeroInfo(player, hero, Player_Source::NationalWar, HeroFunType::NationalWar);
}
