/*
 * Runs a list whose entries fold out one at a time, and fills it for three pages from the guide's
 * table. `active` builds the entries; a tap goes to `toggle`, which folds the former entry before
 * it opens the next by inserting detail rows below it. The pages supply the counts and the
 * fillers. `_open` is the state they rest on: while it is set, the entries below the open one are
 * shifted by its details, so an entry's index is its row only down to the open entry.
 */
#include "package/strengthen/view/FoldOutPages.h"

#include "core/mvc/ViewKit.h"
#include "package/link/LinkEvents.h"
#include "package/props/view/PropHero.h"
#include "package/strengthen/StrengthenController.h"
#include "package/strengthen/StrengthenTables.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kUnfold{27139}, kFold{27140};
constexpr int kShownStar = 10;

const std::vector<RecommendedLineUp>& lineUps() {
    return getStrengthenPage(StrengType::recommendFormat)->recommand;
}
const std::vector<ResourceAdvice>& resources() {
    return getStrengthenPage(StrengType::resource)->resource;
}
const std::vector<Question>& questions() {
    return getStrengthenPage(StrengType::qaview)->problem;
}

}  // namespace

void FoldOutPage::active() {
    // The rows are built anew below. An entry still noted as open would make the next tap remove
    // rows that are not details.
    _open.reset();
    const auto fill = [this](Widget& entry, int index) {
        fillEntry(entry, index);
        entry.find("img_select")->setVisible(false);
        onClick(entry.find("btn_look"), [this, index] { toggle(index); });
    };
    _list->setRows(countEntries(), fill, ScrollPosition::Reset);
    if (!captionsButtons()) return;
    // Sets the first captions; a page without captions needs no pass, as the fill has already
    // hidden the selection.
    for (int entry = 0; entry < countEntries(); ++entry) mark(entry, false);
}

void FoldOutPage::toggle(int entry) {
    if (_open == entry) return close(entry);
    // Kept as a copy, because `close` resets `_open` and the scroll test below still needs it.
    const std::optional<int> former = _open;
    // With entry 1 open on three details, entry 4 stands at row 7. Folding entry 1 first brings it
    // back to row 4, where `open` looks for it.
    if (former) close(*former);
    open(entry);
    // The details of the last entry land below it, at the end of the list, where they may be out
    // of view.
    if (entry == countEntries() - 1 && (!former || alwaysShowsLast())) _list->jumpToBottom();
}

void FoldOutPage::open(int entry) {
    _open = entry;
    mark(entry, true);
    for (int index = 0; index < countDetails(entry); ++index) {
        const Ref<Widget> detail = _list->find("wt_detail")->clone();
        detail->setVisible(true);
        // Entry 2 with three details puts them at rows 3, 4 and 5.
        _list->insertItem(entry + 1 + index, detail);
        fillDetail(*detail, entry, index);
    }
    _list->restack();
}

void FoldOutPage::close(int entry) {
    // A detail row's own tap calls this directly, without the test in `toggle`.
    if (_open != entry) return;
    _open.reset();
    mark(entry, false);
    // The rows move up after each removal, so the index stays the same: two details of entry 2 are
    // both removed at row 3. `countDetails` must give the same number as on opening.
    for (int index = 0; index < countDetails(entry); ++index) _list->removeItem(entry + 1);
}

void FoldOutPage::mark(int entry, bool isOpen) const {
    // Valid because no entry above this one is open when `open`, `close` or `active` calls.
    const Ref<Widget> row = _list->getItem(entry);
    row->find("img_select")->setVisible(isOpen);
    if (captionsButtons()) row->find<Button>("btn_look")->setText(lang(isOpen ? kFold : kUnfold));
}

int RecommendFormatView::countEntries() const {
    return static_cast<int>(lineUps().size());
}

void RecommendFormatView::fillEntry(Widget& entry, int index) {
    const RecommendedLineUp& lineUp = at(lineUps(), index);
    entry.find<Label>("lab_title")->setText(lang(lineUp.name));
    const auto fill = [this](Widget& cell, HeroTid tid) {
        // The head and the tips opened from it use the same star, so they show the hero alike.
        PropHero::createHead(refOf(cell), tid, {.star = kShownStar});
        onClick(cell, [tid] { TipsController::get().openHeroCompondView(tid, kShownStar); });
    };
    entry.find<List>("lv_heroList")->setItems(atOr(lineUp.hero_list, 0), fill);
}

void RecommendFormatView::fillDetail(Widget& detail, int entry, int /*index*/) {
    detail.find<RichLabel>("rlab_desc")->setText(lang(at(lineUps(), entry).desc));
    onClick(detail, [this, entry] { close(entry); });
}

int GetResourceView::countEntries() const {
    return static_cast<int>(resources().size());
}

void GetResourceView::fillEntry(Widget& entry, int index) {
    const ResourceAdvice& resource = at(resources(), index);
    entry.find<Label>("lab_name")->setText(lang(resource.name));
    entry.find<Label>("lab_desc")->setText(lang(resource.desc));
    entry.find("wt_icon")->setPicture(PathUtil::getItemIconPath(resource.icon));
}

int GetResourceView::countDetails(int entry) const {
    // A resource without sources opens with no rows; only its mark changes.
    return static_cast<int>(at(resources(), entry).id.size());
}

void GetResourceView::fillDetail(Widget& detail, int entry, int index) {
    const ResourceAdvice& resource = at(resources(), entry);
    const ResourceSource& source = at(resource.id, index);
    detail.find<Label>("lab_title")->setText(lang(source.name));
    detail.find<Label>("lab_desc")->setText(lang(source.desc));
    // A source has no picture of its own, so it shows that of its resource.
    detail.find("wt_icon")->setPicture(PathUtil::getItemIconPath(resource.icon));
    // The key is copied, so the handler does not depend on the local reference.
    onClick(detail.find("btn_goto"), [link = source.jump] { StrengthenController::get().leaveFor({link}); });
}

int QAView::countEntries() const {
    return static_cast<int>(questions().size());
}

void QAView::fillEntry(Widget& entry, int index) {
    entry.find<Label>("lab_title")->setText(lang(at(questions(), index).name));
}

void QAView::fillDetail(Widget& detail, int entry, int /*index*/) {
    detail.find<RichLabel>("rlab_desc")->setText(lang(at(questions(), entry).desc));
}
