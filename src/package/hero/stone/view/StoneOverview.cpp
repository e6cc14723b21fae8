/*
 * Shows a hero's stone totals and array bonuses on two pages, and fills a page only when it is
 * looked at. Both show and a tab change lead to showPage, which compares the hero's present state
 * with what that page was last built from. The pages keep separate records, so building one leaves
 * the other to be checked on its own visit.
 */
#include "package/hero/stone/view/StoneOverview.h"

#include "core/mvc/ViewKit.h"
#include "package/common/Amounts.h"
#include "package/common/AttrRows.h"
#include "package/common/AttrTexts.h"
#include "package/common/EmptyNotice.h"
#include "package/common/TabStrip.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/hero/stone/view/StoneRows.h"
#include "platform/qx/StateContainer.h"

namespace {

constexpr TextId kFromBonus{540058};

}  // namespace

StoneOverview::StoneOverview(const Ref<Widget>& root)
    : ViewPart(root),
      _tabs(TabStrip::create(root->findNumbered("sc_overviewTab"))),
      _pages(find<StateContainer>("sc_overviewPages")) {}

void StoneOverview::setUp() {
    _tabs->show({.onChosen = whileAlive([this](int page) { showPage(page); })});
}

void StoneOverview::show(const Ref<HeroVo>& hero) {
    _hero = hero;
    showPage(_tabs->getChosen().value_or(kTotals));
}

void StoneOverview::showPage(int page) {
    _pages->setState(page);
    // A tab may be chosen before show has supplied a hero; the page then switches without content.
    if (!_hero) return;
    const Source source{_hero->getTid(), _hero->getStoneLv(), _hero->getStoneAttrList()};
    // The exchange records the new source and returns the old one in one step. The first visit
    // finds an empty optional, which equals no source, so the page is built.
    if (std::exchange(_builtFrom[page], source) == source) return;
    page == kTotals ? showTotals() : showBonuses();
}

void StoneOverview::showTotals() const {
    const AttrValues bonuses = _hero->getStoneActiveAttr();
    AttrValues stones;
    addAttrValues(stones, _hero->getStoneAttrList());
    // Type 0 would sort to the front and take the tag of a bonus, as the tag goes by row index:
    // with 2 bonuses, rows 0 and 1 have it.
    std::erase_if(stones, [](const AttrValue& attr) { return attr.type == 0; });
    // The bonuses' types come before those of the stones, so the first rows are theirs.
    const AttrValues rows = sortedBy(addRange(bonuses, stones), &AttrValue::type);
    setItemsOrNotice(*find<List>("pgv_totals"), rows,
                     [count = std::ssize(bonuses)](Widget& row, const AttrValue& attr, int index) {
                         showAttrRow(row, attr.type, attrGainText(attr));
                         row.find("lab_tag")->setVisible(index < count);
                         row.find<Label>("lab_tag")->setText(lang(kFromBonus));
                     });
}

void StoneOverview::showBonuses() {
    _bonuses.clear();
    addArrayBonuses(_bonuses, {.levelSum = _hero->getStoneLv(), .job = _hero->getJob()});
    find<ScrollView>("lv_bonuses")->restack();
}
