/*
 * Fills the three windows that open when the player reaches an object on the excursion map: an
 * enemy, a barracks with heroes for hire, and a building or stratagem. Each window gets its data
 * through active(), and its button handlers capture the grid id by value. The player's choice goes
 * out through a controller, as a grid operation or, for the enemy, by way of the formation screen
 * as a battle request. The window then closes at once, without waiting for an answer.
 */
#include "package/excursion/view/ExcursionObjectViews.h"

#include "core/mvc/ViewKit.h"
#include "package/battle/BattleController.h"
#include "package/common/EmptyNotice.h"
#include "package/common/KnownRows.h"
#include "package/common/LineUp.h"
#include "package/excursion/ExcursionController.h"
#include "package/excursion/model/ExcursionModel.h"
#include "package/excursion/view/ExcursionObjectLook.h"
#include "package/formation/FormationController.h"
#include "package/hero/HeroTables.h"
#include "package/props/view/PropHero.h"
#include "platform/qx/Checkbox.h"

using namespace ExcursionDefine;

namespace {

constexpr TextId kEnemyHint{542035}, kReturningEnemyHint{542050}, kNoMercenaries{1058002};
constexpr TextId kUse{617}, kUsed{542070};
/// As the server knows where the player asks for a hero.
constexpr int kSource = 1, kFromBarracks = 4;

struct BuildingLook {
    TextId name, description;
    std::string_view picture;
    /// Once it has been used; empty for what can be used again.
    std::string_view usedPicture;
};

BuildingLook getLook(const ExcursionBuildingArgs& building) {
    switch (building.kind) {
        using enum ExcursionBuilding;
        // Leaves the switch for the return at its end, which also catches any value outside the
        // listed kinds.
        case Hospital: break;
        case Altar: return {TextId{542028}, TextId{542029}, "4"};
        case Hallway: return {TextId{542047}, TextId{542045}, "7", "7_1"};
        case Forage: return {TextId{542048}, TextId{542046}, "8"};
        case Stratagem:
            // Any showId other than the green portal's gets the second look.
            if (building.showId == static_cast<int>(PortalId::Green))
                return {TextId{542077}, TextId{542079}, "11_1", "11_1_1"};
            return {TextId{542078}, TextId{542080}, "11_2", "11_2_1"};
    }
    return {TextId{542026}, TextId{542027}, "3"};
}

}  // namespace

void ExcursionEnemyView::active(const ExcursionEnemyArgs& args) {
    find<Label>("lab_des")->setText(
        lang(args.objectType == ObjectType::RefreshMonster ? kReturningEnemyHint : kEnemyHint));
    find<List>("pgv_heroes")->setItems(args.heroes, [](Widget& cell, const ExcursionHero& hero) {
        showTeamHero(cell, TeamHero::of(hero));
    });
    const auto skip = find<Checkbox>("cb_skip");
    // The skip box is offered once the grid's old state is something other than Uncomplete. It is
    // ticked even while hidden, so fight() has to test its visibility as well as the tick.
    skip->setVisible(ExcursionController::get().getModel().getOldGridState(args.gridId) != GridState::Uncomplete);
    skip->setChecked(true);
    find("wt_buttons")->restack();
    onClick("btn_fight", [this, gridId = args.gridId] { fight(gridId); });
}

void ExcursionEnemyView::fight(int gridId) {
    const auto box = find<Checkbox>("cb_skip");
    const auto skip = box->isVisible() && box->isChecked() ? BATTLE_SKIP_TYPE::Skip : BATTLE_SKIP_TYPE::Normal;
    // The battle request waits until the formation screen calls back. The callback holds copies of
    // gridId and skip and no pointer to this view, since close() below does not wait for it.
    FormationController::get().openFormationView2(Formation_Tab_Type::Excursion, detached([gridId, skip] {
                                                      BattleController::get().reqStartBattle(
                                                          BATTLE_TYPE::Excursion, {.id = gridId, .skip = skip});
                                                  }));
    close();
}

void ExcursionMercenaryView::active(const ExcursionMercenaryArgs& args) {
    // Works on a copy, so the sort leaves the arguments as they came. Heroes are filtered by tid
    // first, because fillHero() relies on each hero's config row being there.
    std::vector<ExcursionHero> heroes = knownHeroes(args.heroes, &ExcursionHero::tid);
    sortByDescending(heroes, &ExcursionHero::fight);
    setItemsOrNotice(
        *find<List>("pgv_heroes"), heroes,
        [this, gridId = args.gridId](Widget& row, const ExcursionHero& hero) { fillHero(row, hero, gridId); },
        kNoMercenaries);
}

void ExcursionMercenaryView::fillHero(Widget& row, const ExcursionHero& hero, int gridId) {
    // The grid id goes into the link's player id as text, so grid 37 is passed as "37".
    const HeroCellLink link{PlayerId(toText(gridId)), hero.id, {}, kSource, kFromBarracks};
    PropHero::createHead(row.find("wt_head"), hero.tid, {.star = hero.star, .lv = hero.level, .link = link});
    const auto cfg = ConfigManager::getHeroConfig(hero.tid);
    row.find("img_job")->setPicture(HeroDefine::JOB_PIC(cfg->type));
    row.find<Label>("lab_job")->setText(fmt::format("[{}]", HeroDefine::JOB_NAME(cfg->type)));
    row.find<Label>("lab_name")->setText(cfg->name);
    row.find<Label>("lab_fight")->setText(hero.fight);
    onClick(row.find("btn_choose"), [this, gridId, id = hero.id] {
        // The chosen hero's id goes along with the operation; the use button of a building sends
        // the same operation without one.
        ExcursionController::get().reqExcursionGridOperate(gridId, Json(id.value));
        close();
    });
}

void ExcursionHosptialView::active(const ExcursionBuildingArgs& args) {
    const BuildingLook look = getLook(args);
    // A look without a used picture is not shown as used, whatever the grid's state: the altar
    // stays usable, while the hallway turns to "7_1" with a disabled button once its grid leaves
    // Uncomplete.
    const bool isUsed = !look.usedPicture.empty() &&
                        ExcursionController::get().getModel().getGridState(args.gridId) != GridState::Uncomplete;
    find<Label>("lab_title")->setText(lang(look.name));
    find<Label>("lab_name")->setText(lang(look.name));
    find<Label>("lab_des")->setText(lang(look.description));
    find("img_icon")->setPicture(getObjectIcon(isUsed ? look.usedPicture : look.picture));
    find("img_icon")->sizeToPicture();
    const auto use = find<Button>("btn_use");
    use->setText(lang(isUsed ? kUsed : kUse));
    setWidgetEnabled(use, !isUsed);
    onClick(use, [this, gridId = args.gridId] {
        ExcursionController::get().reqExcursionGridOperate(gridId);
        close();
    });
}
