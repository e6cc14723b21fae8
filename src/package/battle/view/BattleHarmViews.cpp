/*
 * Compares the damage or healing of the heroes on both sides. A BattleHarmSheet, made from a
 * battle or a video, holds all that the screen needs, and setType draws it anew for the chosen
 * kind. The list view puts a strip of tabs above this: it requests the videos of a team fight,
 * turns the reply into sheets and shows the one whose tab is chosen.
 */
#include "package/battle/view/BattleHarmViews.h"

#include "core/mvc/ViewKit.h"
#include "package/battle/model/vo/HeroBattleVo.h"
#include "package/battle/model/vo/OneBattleDataVo.h"
#include "package/common/TabStrip.h"
#include "package/video/VideoController.h"
#include "package/video/VideoEvents.h"
#include "platform/qx/ProgressBar.h"
#include "platform/qx/StateContainer.h"

namespace {
constexpr TextId kBattle{21518};
}

void BattleHarmView::bindAllEvents() {
    onClick("btn_harm", [this] { setType(Type::Damage); });
    onClick("btn_treat", [this] { setType(Type::Healing); });
    onClick("btn_sure", &BattleHarmView::close);
}

void BattleHarmView::active(const BattleHarmArgs& args) {
    // The video is read when there is no battle, so the caller has to give one of the two.
    showSheet(args.battle ? BattleHarmSheet::of(*args.battle) : BattleHarmSheet::of(*args.video));
}

void BattleHarmView::showSheet(BattleHarmSheet sheet) {
    _sheet = std::move(sheet);
    BattleSideRows::showNames(*getRoot(), _sheet.leftName, _sheet.rightName);
    setType(Type::Damage);
}

void BattleHarmView::setType(Type type) {
    const bool isDamage = type == Type::Damage;
    find<StateContainer>("sc_harm")->setState(isDamage);
    find<StateContainer>("sc_treat")->setState(!isDamage);

    const auto total = isDamage ? &HeroBattleVo::getTotalDamage : &HeroBattleVo::getTotalCure;
    const Amount most = isDamage ? _sheet.maxDamage : _sheet.maxCure;
    // Works on a copy, which is sorted and then moved away; the sheet must stay whole for the next
    // switch between damage and healing.
    VideoSides sides = _sheet.heroes;
    sortByDescending(sides.left, total);
    sortByDescending(sides.right, total);

    // Captures by value, so the rows can still be filled after setType has returned.
    const auto fill = [=](Widget& block, const Ref<HeroBattleVo>& unit, int row) {
        const Amount amount = std::invoke(total, unit);
        block.find<Label>("lbl_harm")->setText(amount);
        const auto bar = block.find<ProgressBar>("pb_harm");
        bar->applyStyle(isDamage ? "redBar" : "ProgressBar");
        // The bar is measured against the sheet's maximum for the chosen kind: 300 with a maximum
        // of 1200 fills a quarter.
        bar->setProgress(amount, most);
        // Works because of the descending sort, which puts the highest total in row 0.
        block.find("img_mvp")->setVisible(row == 0);
    };
    BattleSideRows::show(*find<List>("pgv_hero"), std::move(sides), fill, ScrollPosition::Reset);
}

void BattleHarmListView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::TEAM_VIDEO_DATALIST, &BattleHarmListView::onVideoList);
}

void BattleHarmListView::setUp() {
    find("lv_tab")->setVisible(true);
    find("wt_content")->restack();
}

void BattleHarmListView::active(const BattleHarmListArgs& args) {
    _funType = args.funType;
    // Clears the screen before the request, so no earlier battles stand there while the reply is
    // on its way.
    showBattles({});
    VideoController::get().reqTeamVideoDetailList(args.funType, args.battle_num);
}

void BattleHarmListView::onVideoList(const TeamVideoList& list) {
    // The event is global, so a reply for another kind of team video can arrive here and is passed
    // over.
    if (list.funType != _funType) return;
    showBattles(
        mapped(list.videoList, [](const VideoEntry& entry) { return BattleHarmSheet::of(*VideoVo::create(entry)); }));
}

void BattleHarmListView::showBattles(std::vector<BattleHarmSheet> sheets) {
    // Stored before the tabs are made, since their callback looks the sheets up by index. Titles
    // count from 1 and indices from 0, so the tab with number 1 shows sheet 0.
    _sheets = std::move(sheets);
    // With no sheets there is no tab to choose, so an empty sheet clears the names and rows.
    if (_sheets.empty()) showSheet({});
    std::vector<std::string> titles;
    for (std::size_t number = 1; number <= _sheets.size(); ++number) titles.push_back(lang(kBattle) + toText(number));
    showTabs(find<List>("lv_tab"), titles, whileAlive([this](int index) { showSheet(at(_sheets, index)); }));
}
