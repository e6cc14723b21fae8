/*
 * Shows the heroes of a formation and, for the selected one, a score for each way to develop it.
 * `select` notes the hero and asks the server; the scores are drawn only when the answer reaches
 * `onGrades`. Ways from the table and grades from the answer are matched by position, so both must
 * keep the same order. A row's button and the tutorial both leave through `followWay`.
 */
#include "package/strengthen/view/ToBeStrengthenView.h"

#include "core/mvc/ViewKit.h"
#include "package/formation/FormationController.h"
#include "package/formation/model/FormationModel.h"
#include "package/guide/GuideController.h"
#include "package/hero/HeroController.h"
#include "package/hero/HeroEvents.h"
#include "package/hero/Roster.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/link/LinkEvents.h"
#include "package/props/view/PropHero.h"
#include "package/strengthen/StrengthenController.h"
#include "package/strengthen/StrengthenTables.h"
#include "platform/qx/ProgressBar.h"

namespace {

constexpr TextId kScoreOf{27141};
constexpr int kLastGuideStep = 3;

const std::vector<StrengthenWay>& ways() {
    return getStrengthenPage(StrengType::streng)->stronger;
}

void showScore(const Ref<Label>& label, const Ref<ProgressBar>& bar, Amount own, Amount most) {
    label->setText(fmt::format("{}/{}", own, most));
    // The bar's maximum is at least 1: a score of 0/0 keeps that text but draws as 0 of 1.
    bar->setProgress(static_cast<double>(own), static_cast<double>(std::max<Amount>(most, 1)));
}

}  // namespace

void ToBeStrengthenView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::HERO_GRADE_INFO, &ToBeStrengthenView::onGrades);
}

void ToBeStrengthenView::active() {
    // Clears what the last visit left, since the new scores come later. With no hero in the
    // formation, the page stays like this.
    _selected = {};
    _ways->setItemCount(0);
    find("wt_curSelectHero")->setVisible(false);
    const auto heroes = FormationController::get().getModel().getHeroVoListByFormationType();
    // Precedes `showHeroes`, so that the first hero is already framed when the cells are filled.
    if (!heroes.empty()) select(heroes.front()->getId());
    showHeroes();
}

void ToBeStrengthenView::showHeroes() {
    const auto fill = [this](Widget& cell, const Ref<HeroVo>& hero) {
        PropHero::createHead(cell.find("wt_heroIcon"), *hero);
        cell.find("img_select")->setVisible(hero->getId() == _selected);
        onClick(cell, [this, id = hero->getId()] {
            // Tapping the selected hero again sends no second request.
            if (id == _selected) return;
            select(id);
            // The frame depends on `_selected` at the time of filling, so the cells are filled
            // again to move it.
            _heroes->refreshItems();
        });
    };
    _heroes->setItems(FormationController::get().getModel().getHeroVoListByFormationType(), fill);
}

void ToBeStrengthenView::select(const HeroId& hero) {
    _selected = hero;
    HeroController::get().reqHereGrade(hero);
}

void ToBeStrengthenView::onGrades(const SC_HERO_GRADE& sheet) {
    const Ref<HeroVo> hero = findHero(_selected);
    // Answers can come late: after taps on A and then B, the sheet for A is dropped. So is one for
    // a hero that is no longer found.
    if (!hero || sheet.id != _selected) return;
    find("wt_curSelectHero")->setVisible(true);
    find<Label>("lab_heroName")->setText(lang(kScoreOf, hero->getName()));
    showScore(find<Label>("wt_score.lab_score"), find<ProgressBar>("img_scorePre"),
              sumOf(sheet.list, &HeroGrade::self_grade), sumOf(sheet.list, &HeroGrade::max_grade));

    // The grades are captured by value, as the list keeps the filler while the packet is only
    // borrowed for this call.
    const auto fill = [this, grades = sheet.list](Widget& row, const StrengthenWay& way, int index) {
        const HeroGrade grade = atOr(grades, index);
        row.find("img_wayIcon")->setPicture(fmt::format("icons/strongericon/stronger_{}.png", way.icon));
        row.find<Label>("lab_title")->setText(lang(way.name));
        row.find<Label>("lab_desc")->setText(lang(way.desc));
        showScore(row.find<Label>("lab_score"), row.find<ProgressBar>("pro_node"), grade.self_grade, grade.max_grade);
        onClick(row.find("btn_goto"), [this, index] { followWay(index); });
    };
    _ways->setItems(ways(), fill);
    // Needs the first row, which exists only from here on.
    checkGuide();
}

void ToBeStrengthenView::followWay(int index) {
    StrengthenController::get().leaveFor({.linkId = at(ways(), index).jump, .heroId = _selected});
}

void ToBeStrengthenView::checkGuide() {
    GuideController& guide = GuideController::get();
    const Ref<Widget> first = _ways->getItem(0);
    // Called both when the opening effect ends and when grades arrive, in whichever order; before
    // the rows exist there is nothing to point at.
    if (!first || !guide.isGuiding(GuideId::ToBeStronger) || guide.getCurStep() > kLastGuideStep) return;
    // The guide holds this callback, which uses the page, so it is bound to the page's life.
    guide.pointAt(first->find("btn_goto"), whileAlive([this] {
                      // The step moves on first, because `followWay` can close the guide.
                      GuideController::get().updateStepIndex();
                      followWay(0);
                  }));
}
