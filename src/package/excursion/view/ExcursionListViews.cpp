/*
 * Fills the three list dialogs of an excursion: the totems, the heroes with the health they have
 * left, and the trophies. Each view hands its list a function that fills one row, and the tap
 * handlers set there pass on to the controllers. The hero view rebuilds its list when the camp
 * changes; `_camp` holds the one on show and is cleared on closing, so that the next opening fills
 * the list afresh. The trophy view has two uses, told apart by whether a grid id came with its
 * arguments.
 */
#include "package/excursion/view/ExcursionListViews.h"

#include "core/mvc/ViewKit.h"
#include "package/battle/BattleTables.h"
#include "package/common/CampFilter.h"
#include "package/common/EmptyNotice.h"
#include "package/common/LineUp.h"
#include "package/excursion/ExcursionController.h"
#include "package/formation/FormationController.h"
#include "package/formation/model/FormationModel.h"
#include "package/friend/FriendController.h"
#include "package/global/KingData.h"
#include "package/hero/Roster.h"
#include "package/hero/companion/HeroCompanionController.h"
#include "package/hero/companion/model/HeroCompanionModel.h"
#include "package/hero/companion/model/vo/TotemVo.h"
#include "package/hero/companion/view/AddOnRows.h"
#include "package/hero/model/vo/HeroSupportVo.h"

namespace {

constexpr TextId kChooseTrophy{542030}, kTrophies{542031}, kNoTrophies{1058001};

using FormationDefine::Formation_Type;

// The model's list is copied before it is sorted. Stars count first, then level, then tid, each
// from high to low: five stars at level 10 come before four stars at level 90.
HeroList getHired(CAMP camp) {
    const auto hired = FormationController::get().getModel().getSupportList(Formation_Type::Excursion, camp);
    HeroList heroes(hired.begin(), hired.end());
    sortByDescending(
        heroes, [](const Ref<HeroVo>& hero) { return std::tuple(hero->getStar(), hero->getLevel(), hero->getTid()); });
    return heroes;
}

/// In hundredths; a hero who has not fought yet is well.
HeroHealth getHealth(const PlayerId& owner, const HeroId& id) {
    const FormationModel::HeroHp hp =
        FormationController::get().getModel().getHeroHp(Formation_Type::Excursion, owner, id);
    // The cap cuts 130 to 100. A living hero shows at least 1, so 0.4 does not look like death,
    // and a dead one gets 0 whatever the percentage says.
    const Amount percent = static_cast<Amount>(std::min(100.0, hp.getPercent()));
    return {hp.isDead() ? 0 : std::max<Amount>(1, percent), 100};
}

}  // namespace

void ExcursionTotemView::active() {
    const auto fill = [this](Widget& row, const Ref<TotemVo>& totem) {
        showTotemIcon(*row.find("wt_icon"), *totem);
        row.find<Label>("lab_name")->setText(totem->getName());
        row.find<Label>("lab_des")->setText(totem->getDesc());
        onClick(row.find("wt_icon"), [totem] {
            HeroController::get().openTotemTipsView(totem->getType(), totem->getLv(), totem->getStep(),
                                                    totem->getHeroId());
        });
    };
    find<List>("pgv_totems")->setItems(HeroCompanionController::get().getModel().getTotemList(), fill);
}

void ExcursionHeroView::bindAllEvents() {
    CampFilter::bind(*find("wt_camps"), whileAlive([this](CAMP camp) { showCamp(camp); }));
}

void ExcursionHeroView::showCamp(CAMP camp) {
    // The new camp is stored before the comparison, so a second tap on the same camp changes
    // nothing. After `deactive` the optional is empty and differs from every camp, `CAMP::Any`
    // included.
    if (std::exchange(_camp, camp) == camp) return;
    CampFilter::show(*find("wt_camps"), camp);
    HeroList own = camp == CAMP::Any ? roster().getHeroList() : roster().getHeroListByCamp(camp);
    // Sorted before the lists are joined, so the hired heroes keep the order from `getHired`.
    roster().sortFuncInHeroBag(own);
    setItemsOrNotice(
        *_heroes, addRange(getHired(camp), own), [this](Widget& row, const Ref<HeroVo>& hero) { fillHero(row, hero); },
        {}, qx::ScrollPosition::Reset);
}

void ExcursionHeroView::fillHero(Widget& row, const Ref<HeroVo>& hero) {
    // Null for one of the player's own. Health is looked up by owner and hero id together, so the
    // right owner matters.
    const auto hired = hero.as<HeroSupportVo>();
    const PlayerId owner = hired ? hired->getPlayerId() : KingData::get().getPlayerId();
    TeamHero shown = TeamHero::of(*hero);
    shown.health = getHealth(owner, hero->getId());
    showTeamHero(*row.find("wt_hero"), shown);
    row.find("lab_hired")->setVisible(static_cast<bool>(hired));
    onClick(row, [hero, owner, isHired = static_cast<bool>(hired)] {
        isHired
            ? FriendController::get().reqGetHeroInfo(owner, hero->getId(), Player_Source::General, HeroFunType::Hired)
            : HeroController::get().showMyHeroInfo(hero);
    });
}

void ExcursionTrophyView::active(const ExcursionTrophyArgs& args) {
    find<Label>("lab_title")->setText(lang(args.gridId ? kChooseTrophy : kTrophies));
    const auto fill = [this, gridId = args.gridId](Widget& row, int buffId) { fillTrophy(row, buffId, gridId); };
    setItemsOrNotice(*find<List>("pgv_trophies"), args.buffIds, fill, kNoTrophies);
}

void ExcursionTrophyView::fillTrophy(Widget& row, int buffId, std::optional<int> gridId) {
    const auto buff = ConfigManager::getBuffCfg(buffId);
    // A buff without a config row leaves its list row blank. Visibility is set both ways, so that
    // the same row can show a known buff later.
    row.find("wt_trophy")->setVisible(static_cast<bool>(buff));
    if (!buff) return;
    row.find("img_frame")->setPicture(ITEM_COLOR_IMG_NAME[buff->quality]);
    row.find("img_icon")->setPicture(PathUtil::getBuffIcon(buff->icon));
    row.find("img_camp")->setPicture(HeroDefine::CAMP_FLAG_PIC(buff->camp_type));
    row.find<Label>("lab_name")->setText(buff->name);
    row.find<Label>("lab_name")->setTextColor(TINT_ITEM_COLOR_TEXT[buff->quality]);
    row.find<Label>("lab_des")->setText(buff->desc);
    // The handler below dereferences `gridId` and relies on this button being hidden when there is
    // none.
    row.find("btn_choose")->setVisible(gridId.has_value());
    onClick(row.find("btn_choose"), [this, buffId, gridId] {
        ExcursionController::get().reqExcursionGridOperate(*gridId, Json(buffId));
        close();
    });
}
