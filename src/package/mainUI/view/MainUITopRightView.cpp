/*
 * Builds the icons for the functions on show and keeps them current. rebuild() is the centre: it
 * picks the ids, has fill() set up a widget for each, lays them out with place() and then
 * refreshes countdowns, the red packet and the tutorial. Opening the view runs it at once; events
 * go through requestRebuild(), which delays it. _itemDic holds just ids that passed shownOf(), and
 * the refresh methods rely on that when they use an id's table entry unchecked.
 */
#include "package/mainUI/view/MainUITopRightView.h"

#include "base/Log.h"
#include "core/mvc/ViewKit.h"
#include "core/utils/ScreenAdapter.h"
#include "package/activity/ActivityEvents.h"
#include "package/activity/model/ActivityModel.h"
#include "package/activity/timegift/ActivityTimeGiftEvents.h"
#include "package/activity/wish/ActivityWishController.h"
#include "package/activity/wish/model/ActivityWishModel.h"
#include "package/funcopen/FuncOpenEvents.h"
#include "package/funcopen/FuncOpenTables.h"
#include "package/funcopen/MainUIFuncData.h"
#include "package/guide/GuideEvents.h"
#include "package/guild/GuildController.h"
#include "package/guild/GuildEvents.h"
#include "package/guild/GuildScreens.h"
#include "package/guild/model/GuildModel.h"
#include "package/link/LinkEvents.h"
#include "package/mainUI/MainUIEvents.h"
#include "package/mainUI/view/FoldingIcon.h"
#include "package/mainUI/view/SevenLoginNotice.h"
#include "package/worldboss/WorldBossEvents.h"

namespace {

constexpr double kColumnStep = 94, kRowStep = 114, kOverlapWithPanel = 18;
constexpr int kIconsPerRow = 7;
constexpr Vec2 kToggleExpanded{34, 147}, kToggleCollapsed{614, 156};
constexpr double kRebuildDelay = 0.8;
constexpr auto kSparkle = "E35001_QM", kRedPacketGlitter = "E10031_QM";

// Keeps the order of the list. An id needs both a table entry and a module config to pass, as
// fillIcon() dereferences both.
std::vector<int> shownOf(std::span<const FuncId> funcIds) {
    std::vector<int> shown;
    for (const int funcId : funcIds) {
        const MainUIFuncEntry* entry = findMainUIFuncEntry(funcId);
        if (!entry || !entry->isShown()) continue;
        if (ConfigManager::getModuleOpenCfg(funcId))
            shown.push_back(funcId);
        else
            logError("ModuleOpenCfg no id = {}", funcId);
    }
    return shown;
}

bool hasActivityRedBag() {
    return ActivityWishController::get().getModel().hasActivityRedBag();
}

}  // namespace

void MainUITopRightView::bindAllEvents() {
    onClick(_toggle, [this] {
        _show = !_show;
        place(true);
        // Folding the icons away ends the notice that hangs under one of them, rather than pausing
        // it.
        if (!_show && _loginNotice) _loginNotice->end();
    });
    onClick("btn_redPacket", [] {
        // An activity's red bag goes before the guild's while both are waiting.
        if (hasActivityRedBag()) return ActivityWishController::get().openActivityRedBagListView();
        GuildController::get().openGuildRedPacketView(RedPacketTab::Receive);
    });
}

void MainUITopRightView::addAllGlobalEventHandler() {
    using namespace Event;
    addGlobalEventHandlers(&MainUITopRightView::requestRebuild, MainUI_Update_Func, Update_Func_Info,
                           MainUI_Activity_Update_Red, TimeLimitGiftUpdate, WORLD_BOSS_STATE_UPDATE);
    addGlobalEventHandlers(&MainUITopRightView::refreshRedPacket, InitRedPackageListData, UpdateRedPackageData);
    addGlobalEventHandler(MainUI_Top_Fun_Red_Update,
                          [this](const MainUIEntryChange& change) { refreshRedDot(change.funcId); });
    addGlobalEventHandler(GuideNextStep, &MainUITopRightView::checkGuide);
}

void MainUITopRightView::setUp() {
    // Unlike the bars, the icons don't grow with the width: on a tablet they would cover buildings and buttons.
    const Size screen = getRoot()->getSize();
    // With a screen 1280 high and a top panel of 150, the group sits at 1148, 18 units above the
    // panel's lower edge.
    _group->setPositionY(screen.height - (ScreenAdapter::get().mainuiTopHeight - kOverlapWithPanel));
    const Ref<Widget> redPacket = find("btn_redPacket");  // at the left edge
    // Moved out by as much as the screen is wider than the group: 304 units to the left for 1024
    // against 720.
    redPacket->setPositionX(redPacket->getPositionX() - (screen.width - _group->getWidth()));
}

void MainUITopRightView::deactive() {
    if (_loginNotice) _loginNotice->pause();
}

void MainUITopRightView::tearDown() {
    if (_loginNotice) _loginNotice->destroy();
}

void MainUITopRightView::requestRebuild() {
    refreshSoon(kRebuildDelay, &MainUITopRightView::rebuild);
}

void MainUITopRightView::rebuild() {
    // active() comes here directly; a delayed rebuild that is still pending would just repeat the
    // work.
    cancelRefresh(&MainUITopRightView::rebuild);
    _itemDic.clear();
    fill(_topItem, shownOf(Mainui_Top_List));
    fill(_rightItem, shownOf(Mainui_Right_List));
    _toggle->setVisible(std::ssize(_topItem) >= kIconsPerRow);
    // Fewer than 7 top icons leave no toggle, so a folded state from before must be undone, or the
    // player couldn't unfold them.
    _show |= !_toggle->isVisible();
    place(false);
    // create() returns an object even with no notice due, so that case isn't tried again at the
    // next rebuild.
    if (const Ref<Widget> icon = getOr(_itemDic, Func_ID_SevenLogin); icon && !_loginNotice)
        _loginNotice = SevenLoginNotice::create(*_group, *icon);

    // Each rebuild sets a timer of its own; the last one has to go, or they would add up.
    killTimer(_countdownTimer);
    _countdownTimer = setTimer(1, &MainUITopRightView::refreshCountdowns);
    refreshCountdowns();
    refreshRedPacket();
    checkGuide();
}

void MainUITopRightView::fill(Icons& icons, const std::vector<int>& funcIds) {
    resizeIcons(icons, funcIds.size(), *find("btn_item"));
    for (std::size_t i = 0; i < funcIds.size(); ++i) fillIcon(icons[i], funcIds[i]);
}

// The widget may have shown another function before, so each part is set anew, with blanks where
// this one has no text.
void MainUITopRightView::fillIcon(const Ref<Widget>& icon, int funcId) {
    _itemDic[funcId] = icon;
    const auto cfg = ConfigManager::getModuleOpenCfg(funcId);
    const MainUIFuncEntry& entry = *findMainUIFuncEntry(funcId);
    const Ref<Widget> picture = icon->find("img_icon");
    icon->setName(fmt::format("btn_func{}", funcId));
    picture->setPicture(PathUtil::getFuntionIcon(cfg->icon));
    picture->sizeToPicture();
    icon->find<Label>("lab_name")->setText(cfg->ui_name);
    icon->find<Label>("lab_des")->setText(entry.getDes ? entry.getDes() : "");
    icon->find<Label>("lab_time")->setText("");
    refreshRedDot(funcId);
    onClick(icon, [funcId] { onItemClick(funcId); });

    if (cfg->effect != 1)
        Game().UIEffect.removeSpine(*picture, kSparkle);
    else if (!Game().UIEffect.findSpine(*picture, kSparkle))
        Game().UIEffect.addSpineRo(*picture, kSparkle, {.offset = {0, -4}, .loop = true});
}

// Unfolded, the icon with index 9 is in row 1 and column 2, so 188 units left of the start and 114
// below it. Folded, the top icons go to column 0 of their rows and just the first stays in sight.
void MainUITopRightView::place(bool animated) {
    const Vec2 start = find("wt_pos")->getPosition();
    const int count = static_cast<int>(_topItem.size());
    for (int i = 0; i < count; ++i) {
        const bool shown = _show || i == 0;
        const int row = i / kIconsPerRow, column = _show ? i % kIconsPerRow : 0;
        const Vec2 offset{column * kColumnStep, row * kRowStep};
        _topItem[i]->setZOrder(shown ? i + 1 : 0);
        foldIcon(*_topItem[i], start - offset, shown, animated);
    }
    // The right column starts under the last top row: 9 top icons take (9 + 6) / 7 = 2 rows, so it
    // begins at row 2.
    for (int row = _show ? (count + kIconsPerRow - 1) / kIconsPerRow : 1; const Ref<Widget>& icon : _rightItem)
        foldIcon(*icon, start - Vec2(0, kRowStep * row++), _show, animated);

    const Vec2 togglePlace = _show ? kToggleExpanded : kToggleCollapsed;
    _toggle->find("img_arrow")->setFlippedX(!_show);
    // A slide still under way would go on moving the button after it has been placed.
    _toggle->stopAllActions();
    _toggle->setScale(1);
    if (animated)
        _toggle->runAction(act::moveTo(kFoldSeconds, togglePlace));
    else
        _toggle->setPosition(togglePlace);
}

void MainUITopRightView::refreshRedDot(int funcId) {
    if (const Ref<Widget> icon = getOr(_itemDic, funcId))
        icon->find("img_red")->setVisible(findMainUIFuncEntry(funcId)->hasRedDot());
}

void MainUITopRightView::refreshCountdowns() {
    for (const auto& [funcId, icon] : _itemDic)
        if (const auto timeText = findMainUIFuncEntry(funcId)->getTimeStr)
            icon->find<Label>("lab_time")->setText(timeText());
}

void MainUITopRightView::refreshRedPacket() {
    const Ref<Widget> button = find("btn_redPacket");
    const bool shown = GuildController::get().getModel().getIsCanReceiveRedPacket() || hasActivityRedBag();
    // The button's visibility is still that of the last refresh here, so the glitter is added just
    // when the button appears, and not twice.
    if (shown && !button->isVisible())
        Game().UIEffect.addSpineRo(*button, kRedPacketGlitter, {.offset = {-button->getWidth() / 6, 0}, .loop = true});
    if (!shown) Game().UIEffect.removeSpine(*button, kRedPacketGlitter);
    button->setVisible(shown);
}

std::optional<MainUITarget> MainUITopRightView::getItemByFuncId(int funcId) const {
    const Ref<Widget> icon = getOr(_itemDic, funcId);
    return icon ? std::optional(MainUITarget::centerOf(icon)) : std::nullopt;
}

void MainUITopRightView::onItemClick(int funcId) {
    fireGlobalEvent(Event::LINK_OPEN_VIEW, {ConfigManager::getModuleOpenCfg(funcId)->link_id});
}
