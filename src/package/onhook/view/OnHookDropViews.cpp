/*
 * Shows drops in a tabbed frame whose pages are separate views: one for idle drops, one for boss
 * drops by chapter. The frame closes the old page before it opens the next and remembers the open
 * one by name. The boss page puts stage rows into the same list as the chapter rows, right behind
 * their chapter, so a row's place equals its chapter index only while everything is folded.
 */
#include "package/onhook/view/OnHookDropViews.h"

#include "core/mvc/ViewKit.h"
#include "package/common/AwardRow.h"
#include "package/common/TabStrip.h"
#include "package/onhook/OnHookController.h"
#include "package/onhook/model/OnHookModel.h"

using OnHookDefine::DropTabIndex;

namespace {

constexpr TextId kBossTab{960007}, kIdleTab{960008}, kCurrentStage{11605};
constexpr double kUnfoldedArrow = 90, kFoldedArrow = -90;

const OnHookModel& stages() {
    return OnHookController::get().getModel();
}

struct DropLine {
    std::string title;
    ItemCounts items;
};

DropLine dropLineOf(const Ref<OnHookLevelCfgVo>& stage) {
    return {fmt::format("{} {}", stage->getName(), stage->getLevel()), stage->getAwardList()};
}

void fillDropLine(Widget& row, const DropLine& line) {
    row.find<Label>("lab_stage")->setText(line.title);
    showAwards(row.find("pgv_items"), line.items);
}

}  // namespace

void OnHookDropInfoView::active() {
    // The tabs count from 0 and the page enum from 1, so tab 0 becomes value 1.
    showTabs(find<List>("pgv_tabs"), {lang(kBossTab), lang(kIdleTab)},
             whileAlive([this](int index) { openPage(static_cast<DropTabIndex>(index + 1)); }));
}

void OnHookDropInfoView::openPage(DropTabIndex tab) {
    closePage();
    _page = tab == DropTabIndex::Boss ? UIName(UI::OnHookDropBossView) : UIName(UI::OnHookDropView);
    Game().UI.openUI(_page, refOf(*this));
}

void OnHookDropInfoView::closePage() {
    // The name is emptied before closeUI() is called, so a repeated call finds nothing to close.
    if (_page) Game().UI.closeUI(std::exchange(_page, {}));
}

void OnHookDropBossView::active() {
    _chapterIds = stages().getBossDropList();
    // The new list holds chapter rows alone; an old index would make the first toggle() take a
    // folded chapter for an unfolded one.
    _unfolded.reset();
    _list->setItems(_chapterIds, [this](Widget& row, int chapterId, int index) {
        const bool isReached = chapterId <= stages().getCurChapterId();
        row.find<Label>("lab_chapter")->setText(stages().getChapterName(chapterId));
        row.find("wt_not_open")->setVisible(!isReached);
        row.find("img_arrow")->setVisible(isReached);
        row.find("img_arrow")->setRotation(kFoldedArrow);
        // The handler keeps the chapter index rather than a row's place, so it stays right when
        // stage rows are inserted above.
        if (isReached) onClick(row, [this, index] { toggle(index); });
    });
    if (const auto current = indexOf(_chapterIds, stages().getCurChapterId())) {
        toggle(*current);
        _list->scrollToItem(*current);
    }
}

void OnHookDropBossView::toggle(int chapterIndex) {
    // Noted before fold() clears it, so that a tap on the unfolded chapter only folds it. Folding
    // first also makes the index valid as a place for unfold().
    const bool wasUnfolded = _unfolded == chapterIndex;
    fold();
    if (!wasUnfolded) unfold(chapterIndex);
    _list->restack();
}

void OnHookDropBossView::fold() {
    // Removing at one fixed place works because the rows behind move up. With 10 chapters and 4
    // stages under index 2, row 3 is removed four times, from 14 rows down to 10.
    if (!_unfolded) return;
    while (_list->getItemCount() > std::ssize(_chapterIds)) _list->removeItem(*_unfolded + 1);
    _list->getItem(*_unfolded)->find("img_arrow")->setRotation(kFoldedArrow);
    _unfolded.reset();
}

void OnHookDropBossView::unfold(int chapterIndex) {
    _unfolded = chapterIndex;
    _list->getItem(chapterIndex)->find("img_arrow")->setRotation(kUnfoldedArrow);
    // Under chapter index 2 the stages go to places 3, 4, 5 and so on, which keeps their order.
    int place = chapterIndex;
    for (const auto& stage : stages().getBossDropListById(_chapterIds[chapterIndex])) {
        const Ref<Widget> row = _list->getChild("wt_stage")->clone();
        row->setVisible(true);
        _list->insertItem(++place, row);
        fillDropLine(*row, dropLineOf(stage));
    }
}

void OnHookDropView::active() {
    std::vector<DropLine> lines;
    // The current stage leads, under a fixed title instead of its name. Without one, the list
    // starts with the stages from the model.
    if (const auto stage = stages().getCurLevelCfgVo()) lines.push_back({lang(kCurrentStage), stage->getAwardList()});
    appendAll(lines, mapped(stages().getShowOnHookDropList(), &dropLineOf));
    find<List>("pgv_stages")->setItems(lines, &fillDropLine, ScrollPosition::Reset);
}
