#include "package/seerplace/view/SeerConvertPage.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/common/EmptyNotice.h"
#include "package/common/KnownRows.h"
#include "package/hero/HeroController.h"
#include "package/hero/HeroTables.h"
#include "package/hero/Roster.h"
#include "package/seerplace/SeerPlaceController.h"
#include "package/seerplace/SeerPlaceParams.h"
#include "package/seerplace/SeerPlaceProtocol.h"
#include "package/seerplace/model/SeerPlaceModel.h"
#include "package/tips/TipsController.h"
#include "platform/qx/StarBar.h"

namespace {

constexpr TextId kConvert{11502}, kInSwornSeat{602291}, kNoHeroes{921}, kCannotConvert{908500};
constexpr int kLowestStar = 4, kHighestStar = 5;
constexpr std::array kCamps{CAMP::Any, CAMP::WU, CAMP::WEI, CAMP::SHU};
constexpr std::array kTies{HeroTie::SwornSeat, HeroTie::Busy, HeroTie::Lock};
constexpr auto kWaiting = "E24113_QM";

const SeerPlaceModel& seer() {
    return SeerPlaceController::get().getModel();
}

std::set<CAMP> campsBeside(CAMP camp) {
    std::set<CAMP> others{CAMP::GOD, CAMP::DEVIL};
    if (camp != CAMP::Any)
        for (const CAMP other : {CAMP::WU, CAMP::WEI, CAMP::SHU})
            if (other != camp) others.insert(other);
    return others;
}

}  // namespace

void SeerConvertPage::setUp() {
    _own = {find("wt_showHero"), find("wt_ownInfo")};
    _offered = {find("wt_offeredHero"), find("wt_offeredInfo")};
    _picker = HeroPicker::create(find<List>("pgv_cardList"));
    _price = CostSlot::create(std::vector{find("wt_price")},
                              {.onTap = {}, .text = [](Amount, Amount needed) { return lang(kConvert, needed); }});
    for (int index = 0; const Ref<Widget>& button : getRoot()->findNumbered("wt_cardAttr")) {
        const CAMP camp = at(kCamps, index++);
        onClick(button, [this, camp] {
            if (camp != _camp) setCamp(camp);
        });
    }
    onClick("wt_showHero", [this] {
        if (const Ref<HeroVo> hero = findHero(_heroId)) HeroController::get().showMyHeroInfo(hero);
    });
    onClick("btn_exchange", [this] { convert(); });
    onClick("btn_saveChange", [this] { answer(HeroExchangeChoice::Keep); });
    onClick("btn_cancelChange", [this] { answer(HeroExchangeChoice::Cancel); });
}

void SeerConvertPage::reset() {
    _heroId = {};
    _choice.reset();
}

void SeerConvertPage::clear() {
    showFigure(_own, 0);
    showFigure(_offered, 0);
    find<List>("pgv_cardList")->setItemCount(0);
}

void SeerConvertPage::show() {
    setCamp(CAMP::Any);
    onOfferChanged();
}

void SeerConvertPage::setCamp(CAMP camp) {
    _camp = camp;
    for (int index = 0; const Ref<Widget>& button : getRoot()->findNumbered("wt_cardAttr"))
        button->find("img_light")->setVisible(at(kCamps, index++) == camp);
    listHeroes();
}

void SeerConvertPage::listHeroes() {
    const HeroList heroes = roster().getHeroListExclCamp(campsBeside(_camp), kLowestStar, kHighestStar);
    const auto onChange = [this] {
        const HeroId chosen = atOr(_picker->getChosen(), 0);
        if (chosen == _heroId) return;
        _heroId = chosen;
        redraw();
    };
    _picker->show({.heroes = heroes,
                   .chosen = _heroId ? std::vector{_heroId} : std::vector<HeroId>(),
                   .ties = {kTies.begin(), kTies.end()},
                   .inSwornSeat = kInSwornSeat,
                   .keepsChosen = true,
                   .onChange = whileAlive(onChange)});
    showEmptyNotice(*find("pgv_cardList"), heroes.empty(), kNoHeroes);
}

/// An offer is for the hero who was sent, whoever has been chosen since.
void SeerConvertPage::onOfferChanged() {
    if (seer().isChanging()) {
        _heroId = seer().getSourceId();
    } else {
        if (_choice == HeroExchangeChoice::Keep) _heroId = {};
        if (_choice) listHeroes();
        _choice.reset();
    }
    redraw();
}

void SeerConvertPage::redraw() {
    const Ref<HeroVo> hero = findHero(_heroId);
    const int offeredTid = seer().getResultTid();
    const bool isKnown = isKnownHero(offeredTid);
    showFigure(_own, hero ? hero->getTid() : 0,
               hero ? WornSkin{hero->getFashionId(), hero->getFashionLv()} : WornSkin{});
    showFigure(_offered, isKnown ? offeredTid : 0);
    showInfo(_own, hero, hero ? hero->getName() : "");
    showInfo(_offered, hero, isKnown ? ConfigManager::getHeroConfig(offeredTid)->name : "???");
    showWaiting(_own, !hero);
    showWaiting(_offered, hero && offeredTid == 0);
    if (hero) find<Picturebox>("img_camp")->setPicture(HeroDefine::CAMP_FLAG_PIC(hero->getCamp()));

    find("wt_choice")->setVisible(offeredTid == 0);
    for (const std::string_view answer : {"lab_offer", "btn_saveChange", "btn_cancelChange"})
        find(answer)->setVisible(offeredTid != 0);
    find("btn_exchange")->setVisible(hero && offeredTid == 0);
    find("wt_buttons")->restack();
    if (!hero) return;
    const auto price = seer().getChangeHeroPrice(hero->getCamp(), hero->getStar());
    _price->show({ConfigManager::getSystemParam(SeerPlaceParams::kConversionItem), price.value_or(0)});
    find("btn_exchange")->setGray(!price);
}

void SeerConvertPage::showFigure(Place& place, int tid, WornSkin skin) {
    if (std::exchange(place.shownTid, tid) == tid && place.shownSkin == skin.fashionId) return;
    place.shownSkin = skin.fashionId;
    place.figure.destroy();
    if (tid == 0) return;
    place.figure =
        addHeroModel(*place.stand, tid, {.actions = {"show"}, .position = {place.stand->getWidth() / 2, 0}}, skin);
}

void SeerConvertPage::showInfo(const Place& place, const Ref<HeroVo>& hero, const std::string& name) {
    place.info->setVisible(hero != nullptr);
    if (!hero) return;
    place.info->find<Label>("lab_name")->setText(name);
    place.info->find<Label>("lab_level")->setText(fmt::format("Lv.{}", hero->getLevel()));
    UIUtil::setHeroSpdStar(place.info->find<StarBar>("spb_star"), hero->getStar());
}

void SeerConvertPage::showWaiting(const Place& place, bool isWaiting) {
    if (isWaiting)
        Game().UIEffect.addSpineRo(*place.stand, kWaiting, {.loop = true});
    else
        Game().UIEffect.removeSpine(*place.stand, kWaiting);
}

bool SeerConvertPage::isTied(const HeroVo& hero) {
    return HeroPicker::tellTie(hero, kTies, kInSwornSeat);
}

/// Each tap counts, also before the answer to the last one.
void SeerConvertPage::convert() const {
    const Ref<HeroVo> hero = findHero(_heroId);
    if (!hero || isTied(*hero)) return;
    if (!seer().getChangeHeroPrice(hero->getCamp(), hero->getStar()))
        return TipsController::get().showTips(kCannotConvert);
    if (_price->pay()) SeerPlaceController::get().reqExchangeHero(_heroId);
}

void SeerConvertPage::answer(HeroExchangeChoice choice) {
    _choice = choice;
    const HeroId& heroId = seer().getSourceId();
    const Ref<HeroVo> hero = findHero(heroId);
    if (choice == HeroExchangeChoice::Keep && hero && isTied(*hero)) return;
    SeerPlaceController::get().reqHeroChangeHandly(choice, heroId, seer().getResultTid());
}
