/*
 * Puts the lent heroes of the chosen camp ahead of the base list and marks them in their cells.
 */
#include "package/formation/view/FormationSupportView.h"

#include "base/Ranges.h"
#include "package/formation/model/FormationModel.h"
#include "package/hero/model/vo/HeroSupportVo.h"

HeroList FormationSupportView::getHeroList() const {
    HeroList lent = addRange(HeroList(), getModel().getSupportList(getTabId(), _chooseCamp));
    // Stars decide first, then level, then tid: 6 stars at level 10 come before 5 stars at level
    // 90.
    sortByDescending(
        lent, [](const Ref<HeroVo>& hero) { return std::tuple(hero->getStar(), hero->getLevel(), hero->getTid()); });
    return addRange(lent, FormationView::getHeroList());
}

void FormationSupportView::refreshHeroItem(Widget& item, const Ref<HeroVo>& hero) {
    FormationView::refreshHeroItem(item, hero);
    item.find("img_support")->setVisible(static_cast<bool>(hero.as<HeroSupportVo>()));
}
