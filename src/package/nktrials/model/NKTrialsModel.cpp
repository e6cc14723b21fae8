/*
 * Applies the support packets to the player's record and answers whether the trials show a red
 * dot. Packets are first brought into the entry types that the record works with, so NKTrialsVo
 * does not see their layout.
 */
#include "package/nktrials/model/NKTrialsModel.h"

#include "base/Ranges.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/nktrials/NKTrialsProtocol.h"
#include "package/nktrials/model/vo/NKTrialsVo.h"

namespace {

/// The packets name the lent hero field by field, and id "0" when there is none.
template <class Packet>
std::vector<ServerDispatchHero> getDispatched(const Packet& packet) {
    // No lent hero becomes an empty list, otherwise the list has one entry.
    if (!packet.id) return {};
    return {{packet.id, packet.tid, packet.level, packet.star, packet.fight}};
}

}  // namespace

NKTrialsModel::NKTrialsModel() : _trial(make<NKTrialsVo>()) {}

void NKTrialsModel::resetData() {
    *_trial = {};
}

void NKTrialsModel::initNKTrialsSupportInfo(const SC_JZ_TRIAL_FRIEND_SUPPORT_PANEL& panel) {
    _trial->parseSupportInfo(getDispatched(panel), panel.supports);
    _trial->setMaxFight(panel.maxFight);
}

void NKTrialsModel::updateNKTrialsSupportInfo(const SC_JZ_TRIAL_FRIEND_SUPPORT_UPDATE& update) {
    _trial->changeSupports(mapped(update.changed, [this](const JzTrialSupportChoice& choice) {
        // An update brings only an id and a flag, so the rest is copied from the known entry. For
        // an id not in the list, the new entry has nothing but these two set.
        const SupportFriendVo* known = findValue(_trial->getSupportFirendList(), choice.id);
        ServerLentHero hero = known ? known->getEntry() : ServerLentHero{.id = choice.id};
        hero.is_choose = choice.is_choose;
        return hero;
    }));
}

void NKTrialsModel::updateNKTrialsDispatchInfo(const SC_JZ_TRIAL_DISPATCH_HERO& hero) {
    _trial->updateDispatch(getDispatched(hero));
}

// A feature that is not open yet shows no dot, whatever the record says.
bool NKTrialsModel::getIsRed() const {
    return FuncOpenController::get().isFuncOpen(Func_ID_NKTrials) && _trial->hasRedDot();
}
