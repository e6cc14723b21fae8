/*
 * Draws the cells of one team with its fight value and camp condition, and handles the taps and
 * drops that move heroes within the grid or out of it. The draft is the source of what is drawn: a
 * handler changes it first and then calls updateFormation to redraw the grid. Taking a hero out or
 * changing the formation also calls refreshSelectHero, so that the marks in the hero list follow.
 * Cells go by number, and getUsableCells tells which of them can take a drop at the moment.
 */
#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/common/CampBond.h"
#include "package/formation/FormationController.h"
#include "package/formation/FormationTexts.h"
#include "package/formation/model/FormationModel.h"
#include "package/formation/view/FormationView.h"
#include "package/hero/HeroCalculate.h"
#include "package/tips/TipsController.h"
#include "platform/qx/BitmapLabel.h"

namespace {

constexpr TextId kAlternateLocked{11144}, kAlternateOpen{11145}, kAlternateHelp{17632}, kEmptyCell{17633};
// The cells that have a widget. takeOut and getUsableCells test a cell number from the draft
// against this list before it reaches getCell.
constexpr std::array kCells{1, 2, 3, 4, 5, 6, 7, 8, 9, FormationDefine::AlternatePos::Pos1};

void showCellOpen(const Widget& cell, bool isOpen) {
    cell.find("wt_hero")->setVisible(isOpen);
    cell.find("wt_lock")->setVisible(!isOpen);
}

}  // namespace

Ref<Widget> FormationView::getCell(int cell) const {
    // The number goes straight into the widget's name, so cell 5 is sc5.
    return _grid->find(fmt::format("sc{}", cell));
}

void FormationView::bindGridEvents() {
    for (const int cell : kCells)
        onClick(getCell(cell)->find("img_bg"), [] { TipsController::get().showTips(kEmptyCell); });
    onClick(getCell(kAlternateCell)->find("wt_lock"),
            [] { Game().UI.openUI(UI::FormationSupportTask, {kAlternateCell}); });
    onClick("btn_alternateTip", [](const WidgetEventArgs& event) {
        TipsController::get().openHelpTipsView(lang(kAlternateHelp), *event.widget);
    });
    onClick("btn_formation", [this] {
        FormationController::get().openFormationSelectView(
            {getDraft().formationId, whileAlive([this](int formationId) { onChangeFormationId(formationId); })});
    });
}

void FormationView::updateFormation() {
    // onHeroItemClick drops this mark itself as well, because its redraw waits until the flying
    // card has landed.
    _awaitingServer.erase(getTabId());
    const TeamDraft& team = getDraft();
    updateAlternatePos();
    updatePosHero();
    find<BitmapLabel>("blab_fight")->setText(getTeamFight(team));
    find("btn_formation.img_icon")->setPicture(PathUtil::getFormationIcon(team.formationId));
    updateFormationEff(*find("btn_formationEff"), team.getHeroes(), {.glows = true, .isClickable = true});
    updateCondition();
}

void FormationView::updatePosHero() {
    const TeamDraft& team = getDraft();
    const std::vector<int> usable = getUsableCells();
    for (const int cell : kCells) {
        const Ref<HeroVo> hero = team.heroAt(cell);
        // updateAlternatePos sets whether the alternate cell is open, so the loop leaves that one
        // alone.
        if (cell != kAlternateCell) showCellOpen(*getCell(cell), contains(usable, cell));
        // Bound anew at each redraw, as the tap holds the hero now standing here and the drop
        // holds the cell from which the drag starts.
        showSlotHero(*getCell(cell), hero,
                     {.onTap = whileAlive([this, hero] { takeOut(hero); }),
                      .onDrop = whileAlive([this, cell](Vec2 point) { dropHero(cell, point); })});
        // The background answers a tap with the empty-cell toast, so it takes touches only while
        // no hero stands on it.
        getCell(cell)->find("img_bg")->setTouchEnabled(!hero);
    }
}

bool FormationView::isAlternateUsable() const {
    // A limit equal to kFieldSize still leaves the alternate cell locked; it takes at least one
    // more.
    return getMaxHeroNum() > FormationDefine::kFieldSize;
}

void FormationView::updateAlternatePos() {
    const Ref<Widget> cell = getCell(kAlternateCell);
    const bool isOpen = isAlternateUsable();
    showCellOpen(*cell, isOpen);
    UIUtil::setRedDocVisible(cell->find("wt_lock"), getModel().getAlternateRed(), {.offset = {10, 10}});
    find<Label>("lab6")->setText(lang(isOpen ? kAlternateOpen : kAlternateLocked));
    // The whole block has a test of its own, so the cell can be locked and still be on show.
    find("wt_alternate")->setVisible(getModel().isShowAlternate());
}

std::vector<int> FormationView::getUsableCells() {
    // Cells of the formation without a widget here are left out, so dropHero can pass each result
    // to getCell.
    std::vector<int> cells = filtered(getDraft().getFormationCells(), [](int cell) { return contains(kCells, cell); });
    if (isAlternateUsable()) cells.push_back(kAlternateCell);
    return cells;
}

void FormationView::takeOut(const Ref<HeroVo>& hero) {
    // Gives the cell that the hero left, or nothing if the hero was not in the team, and then
    // there is nothing to redraw.
    const std::optional<int> cell = getDraft().remove(*hero);
    if (!cell) return;
    updateFormation();
    refreshSelectHero();
    // The draft no longer knows where the hero stood, so the flight starts from the cell number
    // kept above.
    if (contains(kCells, *cell)) flyUp(hero, *getCell(*cell));
}

void FormationView::dropHero(int from, Vec2 screenPoint) {
    // The first usable cell under the point takes the hero. A point outside all of them leaves the
    // draft as it was.
    for (const int to : getUsableCells())
        if (getCell(to)->containsScreenPoint(screenPoint)) {
            getDraft().swapCells(from, to);
            return updateFormation();
        }
}

void FormationView::onChangeFormationId(int formationId) {
    if (formationId == getDraft().formationId) return;
    getDraft().changeFormation(formationId);
    updateFormation();
    refreshSelectHero();
}

Amount FormationView::getHeroFight(const HeroVo& hero) {
    // These modes count the base fight and stay out of the cache, so an entry there only ever
    // holds a getFight value.
    if (FormationDefine::isCrossBossType(getTabId()) || _args.type == Formation_Tab_Type::JZFight)
        return HeroCalculate::calBaseFight(hero);
    // getFight runs at the first request for a hero key; the sums of later redraws reuse the
    // stored value.
    const auto [entry, isNew] = _cacheHeroFightDic.try_emplace(HeroKey::of(hero));
    if (isNew) entry->second = hero.getFight();
    return entry->second;
}

Amount FormationView::getTeamFight(const TeamDraft& team) {
    return sumOf(team.getPlaced(), [this](const TeamDraft::Placed& placed) { return getHeroFight(*placed.hero); });
}

void FormationView::updateCondition() {
    const std::optional<FormationCampCondition>& condition = _args.campCondition;
    // Just one of the two labels shows: the hint without a camp condition, the condition's text
    // with one, in orange once it is met and in red until then.
    _hint->setVisible(!condition);
    _condition->setVisible(condition.has_value());
    if (!condition) return;
    _condition->setText(lang(FormationText::kNeedsCamp, condition->count, HeroDefine::CAMP_NAME(condition->camp)));
    _condition->setTextColor(isSatisfyCampConditions() ? ColorUtil::ORANGE : ColorUtil::RED);
}
