/*
 * Keeps what the server reports about the boss and answers the views' questions from it. The info
 * packet is stored whole and announced by an event, while the best damages are merged into a map
 * without one. The red dot queries join the boss's own state with the models of the other hub
 * modes.
 */
#include "package/crossboss/model/CrossBossModel.h"

#include "base/Ranges.h"
#include "core/config/Lang.h"
#include "core/utils/TimeUtil.h"
#include "package/crossboss/CrossBossEvents.h"
#include "package/crossboss/CrossBossTables.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/jzarena/JZArenaController.h"
#include "package/jzarena/model/JZArenaModel.h"
#include "package/jzfight/JzFightController.h"
#include "package/jzfight/model/JzFightModel.h"
#include "package/nktrials/NKTrialsController.h"
#include "package/nktrials/model/NKTrialsModel.h"
#include "package/onhook/OnHookTables.h"
#include "package/wrangle/WrangleController.h"
#include "package/wrangle/model/WrangleModel.h"

using CrossBossDefine::BossState, CrossBossDefine::ViewIndex;

namespace {

/// Around a boss and a day of the week.
constexpr TextId kOpensOn{608027};

}  // namespace

void CrossBossModel::parseCrossBossInfo(const SC_CROSS_BOSS_INFO& info) {
    // Stored before the event fires, because the handlers read the new values back from this
    // model.
    _info = info;
    fireGlobalEvent(Event::CROSS_BOSS_INFO_UPDATE);
}

void CrossBossModel::parseCrossBossMyMaxHurt(const SC_CROSS_BOSS_MY_MAX_HURT& packet) {
    // Only the bosses named in the packet are overwritten; the others keep the damage known
    // before.
    for (const CrossBossHurt& entry : packet.hurts) _dicMyMaxHurt[entry.bossId] = entry.hurt;
}

Amount CrossBossModel::getMyMaxHurtByBossId(int bossId) const {
    return getOr(_dicMyMaxHurt, bossId, 1);
}

std::string CrossBossModel::getBossName(int bossId) {
    const auto boss = ConfigManager::getCrossBossCfg(bossId);
    // An unknown boss is looked up as formation 0, and a formation without a row gives an empty
    // name.
    const auto formation = ConfigManager::getMonsterCfg(boss ? boss->pass_id.value : 0);
    return formation ? formation->name : "";
}

std::string CrossBossModel::getOpeningText(int bossId) const {
    const std::string name = getBossName(bossId);
    // Leaves before the boss's row is dereferenced below.
    if (name.empty()) return "";
    return lang(kOpensOn, name,
                bossId == getOpenBossId()
                    ? TimeUtil::getWeekStr(getEndTime())
                    : TimeUtil::getDayNameInWeek(ConfigManager::getCrossBossCfg(bossId)->open_week));
}

bool CrossBossModel::hasCrossBossRedPt() const {
    return getBossState() == BossState::Open && getRemainChallengeTimes() > 0;
}

bool CrossBossModel::isShowRedPt() const {
    // A key that matches no ViewIndex falls through the switch and counts as no dot.
    return std::ranges::any_of(ConfigManager::getCrossCfg().keys(),
                               [this](int mode) { return isShowRedPt(ViewIndex{mode}); });
}

bool CrossBossModel::isShowRedPt(ViewIndex mode) const {
    // This gate covers every mode: while the boss feature is locked, even a waiting arena shows no
    // dot here.
    if (!FuncOpenController::get().isFuncOpen(Func_ID_CrossBoss)) return false;
    switch (mode) {
        case ViewIndex::CrossBoss: return hasCrossBossRedPt();
        case ViewIndex::JZArena: return JZArenaController::get().getModel().getIsRed();
        case ViewIndex::Wrangle: return WrangleController::get().getModel().hasWrangleRedPt();
        case ViewIndex::NKTrials: return NKTrialsController::get().getModel().getIsRed();
        case ViewIndex::JZFight: return JzFightController::get().getModel().getIsRed();
    }
    return false;
}
