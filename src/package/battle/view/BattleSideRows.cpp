/*
 * Fills a list whose rows pair the units of two sides by index, left against right. The hero's
 * card is drawn here, and the caller's callback adds the rest of each block.
 */
#include "package/battle/view/BattleSideRows.h"

#include "core/mvc/ViewKit.h"
#include "package/battle/model/vo/HeroBattleVo.h"
#include "package/hero/HeroTables.h"
#include "package/props/view/PropHero.h"

namespace {

void showBlock(Widget& block, const Ref<HeroBattleVo>& unit, int row, const BattleSideRows::FillBlock& fill) {
    block.setVisible(unit != nullptr);
    if (!unit) return;
    const auto card = block.find("img_bg");
    // A unit without a hero config gets an empty card, so that no earlier hero's head stays in it.
    if (ConfigManager::getHeroConfig(unit->getTid()))
        PropHero::createHead(card, unit->getTid(), {.star = unit->getStar(), .lv = unit->getLev()});
    else
        PropCell::clear(card);
    fill(block, unit, row);
}

}  // namespace

void BattleSideRows::show(List& list, VideoSides sides, FillBlock fill, ScrollPosition position) {
    // Counted before `sides` is moved into the callback below. With 5 and 3 units there are 5
    // rows, and the right block is hidden in rows 3 and 4.
    const int count = static_cast<int>(std::max(sides.left.size(), sides.right.size()));
    const auto fillRow = [sides = std::move(sides), fill = std::move(fill)](Widget& row, int index) {
        row.find("simg_item_bg")->setVisible(index % 2 == 1);
        showBlock(*row.find("wt_my_hero"), atOr(sides.left, index), index, fill);
        showBlock(*row.find("wt_opponent_hero"), atOr(sides.right, index), index, fill);
    };
    list.setRows(count, fillRow, position);
}

void BattleSideRows::showNames(const Widget& root, std::string_view left, std::string_view right) {
    root.find<Label>("lbl_myself_name")->setText(left);
    root.find<Label>("lbl_opponent_name")->setText(right);
}
