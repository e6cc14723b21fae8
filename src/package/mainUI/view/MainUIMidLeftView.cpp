/*
 * Fills a sliding side panel with the player's current activities, each with a button that jumps
 * to its screen. A long list of events leads to one delayed refresh, which takes the whole list
 * from MainUIModel again and hands it to showEntries. Sliding is separate from this: slide only
 * follows _isShowPanel, and the entries are refreshed whether the panel is open or closed.
 */
#include "package/mainUI/view/MainUIMidLeftView.h"

#include "core/mvc/ViewKit.h"
#include "package/adventure/AdventureEvents.h"
#include "package/arena/ArenaEvents.h"
#include "package/battle/BattleEvents.h"
#include "package/champion/ChampionEvents.h"
#include "package/crossboss/CrossBossEvents.h"
#include "package/doraduze/DorAduzeEvents.h"
#include "package/dup/daily/DupDailyEvents.h"
#include "package/dup/endless/DupEndlessEvents.h"
#include "package/dup/expedition/DupExpeditionEvents.h"
#include "package/dup/tower/DupTowerEvents.h"
#include "package/eletemple/EleTempleEvents.h"
#include "package/funcopen/FuncOpenEvents.h"
#include "package/guild/GuildEvents.h"
#include "package/heaven/HeavenEvents.h"
#include "package/jzarena/JZArenaEvents.h"
#include "package/link/LinkController.h"
#include "package/mainUI/MainUIEvents.h"
#include "package/mainUI/model/MainUIModel.h"
#include "package/nationalwar/NationalWarEvents.h"
#include "package/skyladder/SkyladderEvents.h"
#include "package/teamarena/TeamArenaEvents.h"
#include "package/uncommonstep/UncommonStepEvents.h"
#include "package/vip/VIPEvents.h"
#include "package/worldboss/WorldBossEvents.h"
#include "package/wrangle/WrangleEvents.h"

namespace {

constexpr double kRefreshDelay = 0.2, kSlideTime = 0.2;

}  // namespace

void MainUIMidLeftView::bindAllEvents() {
    // Both widgets flip the same flag, but wt_touchNode is visible only while the panel is open,
    // so in practice it only closes it.
    for (const auto name : {"btn_show", "wt_touchNode"}) {
        onClick(name, [this] {
            _isShowPanel = !_isShowPanel;
            slide(kSlideTime);
        });
    }
}

void MainUIMidLeftView::addAllGlobalEventHandler() {
    using namespace Event;
    // What the events carry is ignored. An event that can change an entry has to be in this list,
    // or the panel shows old data until the next refresh.
    addGlobalEventHandlers(
        [this] { refreshSoon(kRefreshDelay, &MainUIMidLeftView::refresh); }, Update_Func_Info, ARENA_INFO_UPDATE,
        ARENA_TIMES_UPDATE, ADVENTURE_INFO_UPDATE, KingUncommonStepFightTime, King_UncommonStep, UpdateSeasonData,
        UpdateUncommonStepBuyCount, UPDATE_DAILY_DUP_INFO, TRIAL_TOWER_INFO, UPDATE_HEROEXPEDITION_INFO,
        HIGHT_TOWER_INFO, ENDLESS_INFO, MainUI_Activity_Update_Red, UpdateGuildDupList, GuildJoinSuccess,
        GuildQuitSuccess, EleTempleServerDataInit, EleTempleCountChange, WORLD_BOSS_STATE_UPDATE, HeavenCountChange,
        LadderInfoChange, LadderAttrChange, Update_DorAduze_Camp, Update_DorAduze_Join_Team, Update_DorAduze_Info,
        NationalWar_UpdateAttackCount, NationalWar_UpdateInfo, Update_TeamArena_Red, KingUncommon_Champion_Update_Info,
        CROSS_BOSS_INFO_UPDATE, JZArena_UpdateInfo, WRANGLE_CHAPTER_INFO_UPDATE, BATTLE_START, BATTLE_END,
        MainUI_RemoveHelpTip, CHARGE_VIP_UPDATE, WRANGLE_SWEEP_INFO_UPDATE, Champion_Update_Info);
}

void MainUIMidLeftView::active() {
    // Zero seconds puts the panel at once where _isShowPanel says, without a visible slide on
    // opening.
    slide(0);
    refresh();
}

void MainUIMidLeftView::refresh() {
    showEntries(MainUIModel::getTaskGuideList());
}

void MainUIMidLeftView::showEntries(std::vector<MainUITaskEntry> entries) {
    // This has to come before the move below, after which the entries may no longer be read.
    find("lab_empty")->setVisible(entries.empty());
    find<List>("pgv_tasks")->setItems(std::move(entries), [this](Widget& row, const MainUITaskEntry& entry) {
        row.find<Label>("lab_name")->setText(lang(entry.cfg->name) + entry.times);
        row.find<Label>("lab_state")->setText(lang(entry.notice));
        row.find("img_icon")->setPicture(entry.cfg->icon);
        row.find("btn_jump")->setGray(entry.state == FeatureState::Stage::Done);
        // The jump is copied because the handler outlives the row callback's reference to the
        // entry. It is bound in every state, including Done, which only turns the button gray.
        onClick(row.find("btn_jump"), [link = entry.cfg->jump] { LinkController::get().openView(link); });
    });
}

void MainUIMidLeftView::slide(double seconds) {
    // Closed means one panel width to the left of the resting place: with a width of 300 and a
    // resting x of 0, the panel goes to -300.
    const Vec2 place{_restingX - (_isShowPanel ? 0 : _panel->getWidth()), _panel->getPositionY()};
    const Ref<Widget> content = find("wt_content");
    _arrow->setScaleX(_isShowPanel ? -1 : 1);
    find("wt_touchNode")->setVisible(_isShowPanel);
    // A second tap during a slide must stop the first one, or two moves would pull at the panel
    // together.
    _panel->stopAllActions();
    // The content stays visible while the panel moves in either direction; on closing, it is
    // hidden only when the slide ends. Without a slide it takes its final state here.
    content->setVisible(_isShowPanel || seconds > 0);
    if (seconds == 0) return _panel->setPosition(place);
    // The callback reads _isShowPanel when the slide ends, and whileAlive guards against the view
    // being gone by then.
    _panel->runAction(act::sequence(act::moveTo(seconds, place),
                                    act::call(whileAlive([this, content] { content->setVisible(_isShowPanel); }))));
}
