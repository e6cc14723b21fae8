/*
 * Draws the heroes that players lend each other in the support dialogs. The three
 * showSupportHero() overloads read a friend's hero, one of the player's own and a dispatched one
 * into the same few values, and showHero() does the drawing for all of them. The button of a row
 * is left to showSupportButton(), as its caption and look depend on the dialog.
 */
#include "package/dup/view/DupSupportParts.h"

#include "core/mvc/ViewKit.h"
#include "package/dup/model/vo/DupSupport.h"
#include "package/hero/HeroTables.h"
#include "package/hero/Roster.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/props/view/PropHero.h"

namespace DupParts {
namespace {

constexpr TextId kLentBy{12025}, kJobAndName{12035};

void showHero(Widget& row, int tid, const PropHeroOptions& head, Amount fight, const std::string* lender = nullptr) {
    const auto hero = ConfigManager::getHeroConfig(tid);
    PropHero::createHead(row.find("wt_head"), tid, head);
    row.find("img_job")->setPicture(HeroDefine::JOB_PIC(hero->type));
    row.find<Label>("lab_heroName")->setText(lang(kJobAndName, HeroDefine::JOB_NAME(hero->type), hero->name));
    row.find<Label>("lab_fight")->setText(fight);

    // A row may have shown a friend's hero before, so the label is hidden again when there is no
    // lender. A null lender means that no name is told.
    const auto lenderLabel = row.find<Label>("lab_friendName");
    lenderLabel->setVisible(lender != nullptr);
    if (lender) lenderLabel->setText(lang(kLentBy, *lender));
    // Has to come after the lender label is shown or hidden, so that the lines are laid out for
    // what is visible.
    row.find("wt_lines")->restack();
}

void showTab(Button& tab, bool isChosen) {
    tab.setPicture(isChosen ? "common_2021.png" : "common_2023.png");
    tab.getCaption()->setTextColor(Color::hex(isChosen ? 0xfff3d0 : 0xcdbb98));
}

}  // namespace

void showSupportHero(Widget& row, const SupportFriendVo& support) {
    showHero(row, support.getTid(),
             {.star = support.getStar(), .lv = support.getLevel(), .fashionId = support.getFashionId()},
             support.getFight(), &support.getPlayerName());
}

void showSupportHero(Widget& row, const HeroVo& hero) {
    showHero(row, hero.getTid(), {.star = hero.getStar(), .lv = hero.getLevel(), .fashionId = hero.getFashionId()},
             hero.getFight());
}

void showSupportHero(Widget& row, const DispatchHeroVo& hero) {
    showHero(row, hero.hero_tid, {.star = hero.hero_star, .lv = hero.hero_level, .fashionId = hero.fashion_id},
             hero.hero_fight);
}

Ref<Widget> showSupportButton(Widget& row, TextId caption, ButtonLook look) {
    const auto button = row.find<Button>("btn_support");
    button->setText(lang(caption));
    setButtonLook(*button, look);
    return button;
}

void showSupportTabs(const Widget& root, DupDefine::ShowType chosen) {
    showTab(*root.find<Button>("btn_friendTab"), chosen == DupDefine::ShowType::FriendSupport);
    showTab(*root.find<Button>("btn_myTab"), chosen == DupDefine::ShowType::mySupport);
}

std::vector<Ref<HeroVo>> getHeroesToLend() {
    // A copy, so sorting leaves the roster's own order alone; the heroes themselves are shared.
    // Level decides only between equal stars: 6 stars at level 1 come before 5 stars at level 100.
    std::vector<Ref<HeroVo>> heroes = roster().getHeroList();
    sortByDescending(heroes, [](const Ref<HeroVo>& hero) { return std::pair(hero->getStar(), hero->getLevel()); });
    return heroes;
}

}  // namespace DupParts
