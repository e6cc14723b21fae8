/*
 * Lets a player unlock artifacts and their magic forms through tasks, items and payment, and makes
 * them grow by level, skill, refinement and seals. The first SC_ARTIFACT_INFO that passes through
 * fills the session's record, and the request handlers work on that record from then on. A handler
 * checks the request, pays through takeCost, changes the record and sends the changed entries.
 * Deeds move the tasks, the last claimed task activates its artifact or form, and the heartbeat
 * ends forms whose time is up. Items that grant a form come in from outside through useFormItem.
 */
#include "standin/features/Artifact.h"

#include "base/Numbers.h"
#include "package/artifact/ArtifactProtocol.h"
#include "package/artifact/ArtifactTables.h"
#include "package/common/Amounts.h"
#include "standin/Script.h"
#include "standin/Session.h"
#include "standin/Tables.h"
#include "standin/features/Bag.h"
#include "standin/features/Task.h"
#include "standin/features/Times.h"

namespace standin {
namespace {

using ArtifactDefine::kLeadingId;
using Task = ServerUnlockTask;

/// As the sample parameters have them.
constexpr int kSealItem = 72002;
/// What the rows of tasks ask for, by their `event`.
const std::map<int, Deed> kDeeds{
    {13, Deed::Stages}, {20, Deed::TenStarHeroes}, {23, Deed::ArenaVictory}, {42, Deed::TowerFloor}, {48, Deed::Forge}};
// What one seal adds, as attribute type and value. Three seals add 450 to type 102 and 60 to type
// 100.
const AttrValues kSealAttrs{{102, 150}, {100, 20}};

/// The data file fills it at the first entry; later ones find it as it was left.
struct Artifacts {
    std::optional<SC_ARTIFACT_INFO> info;
};

// The reference leads into the session's own record, so a change through it stays.
SC_ARTIFACT_INFO& infoOf(Session& session) {
    auto& kept = session.state<Artifacts>().info;
    return kept ? *kept : kept.emplace();
}

// Null for an unknown id. The handlers change entries but neither add nor remove them, so the
// pointer stays good while growAll or activate walks the same list.
ServerArtifact* findArtifact(Session& session, int id) {
    return findBy(infoOf(session).artifacts, &ServerArtifact::id, id);
}

ServerArtifactMagic* findMagic(Session& session, int id) {
    return findBy(infoOf(session).magics, &ServerArtifactMagic::id, id);
}

// Dereferences without a check: an id in the record must have a row in the table.
const ArtifactCfg& rowOf(const ServerArtifact& artifact) {
    return *findRow<ConfigManager::getArtifactCfg>(artifact.id);
}

const ArtifactMagicCfg& rowOf(const ServerArtifactMagic& magic) {
    return *findRow<ConfigManager::getArtifactMagicCfg>(magic.id);
}

// Starts again from the level's row, so it can be repeated without counting seals twice. It has to
// run after a change of level or seals. A seal raises only attributes that the row lists.
void computeAttrs(ServerArtifact& artifact) {
    if (artifact.state != ArtifactState::Activated) return;
    artifact.attr_list = rowOf(artifact).artifact_lv.at(artifact.lv).artifact_att;
    for (const AttrValue& seal : kSealAttrs)
        for (AttrValue& attr : artifact.attr_list)
            if (attr.type == seal.type) attr.value += seal.value * artifact.seal_num;
}

/// Whoever asks for growth without naming an artifact has all of them grow, each as far as its own rows allow.
void growAll(Session& session, const std::function<bool(ServerArtifact&)>& grow) {
    // `grow` changes the artifact and tells whether to report it. It is asked only about activated
    // ones, and the attributes are computed after it, from the new values.
    SC_UPDATE_ARTIFACT update;
    for (ServerArtifact& artifact : infoOf(session).artifacts) {
        if (artifact.state != ArtifactState::Activated || !grow(artifact)) continue;
        computeAttrs(artifact);
        update.artifacts.push_back(artifact);
    }
    session.send(update);
}

/// The next level, unless the sworn hall bars it.
const ArtifactLevelCfg* nextLevel(const ServerArtifact& artifact) {
    // Null both after the last row and where the next row asks for a gathering level.
    const ArtifactLevelCfg* next = findValue(rowOf(artifact).artifact_lv, artifact.lv + 1);
    return next && next->gathering_lv == 0 ? next : nullptr;
}

/// The third attempt at the latest fills the bar.
void tryLevel(Session& session) {
    // The leading artifact sets the price and the level of the attempt. Its state and next level
    // are checked before takeCost, so a refused attempt costs nothing.
    const ServerArtifact* leading = findArtifact(session, kLeadingId);
    if (!leading || leading->state != ArtifactState::Activated || !nextLevel(*leading)) return;
    // Kept apart because growAll may raise `leading` itself; the comparison at the end needs the
    // old level.
    const int level = leading->lv;
    if (!takeCost(session, rowOf(*leading).artifact_lv.at(level).expend)) return;
    growAll(session, [&](ServerArtifact& artifact) {
        // Only artifacts level with the leading one take part; one that is ahead, behind or barred
        // stays as it is.
        if (artifact.lv != level || !nextLevel(artifact)) return false;
        const int most = rowOf(artifact).artifact_lv.at(level).max_lucky;
        // The division rounds down, so the 1 is needed: with a bar of 100 an attempt adds 34,
        // giving 34, 68 and 102, while three times 33 would stop at 99. What exceeds the bar is
        // dropped with the reset to 0.
        artifact.lucky += most / 3 + 1;
        if (artifact.lucky < most) return true;
        artifact.lucky = 0;
        ++artifact.lv;
        return true;
    });
    if (leading->lv > level) session.send(SC_UP_LV{kLeadingId, ArtifactGrowth::Level, kSuccess});
}

void raiseSkill(Session& session, const CS_UP_SKILL& request) {
    ServerArtifact* artifact = findArtifact(session, request.artifactId);
    const ArtifactSkillCfg* now = artifact ? findValue(rowOf(*artifact).artifact_skill, artifact->skill_lv) : nullptr;
    // An empty price ends the growth. It needs its own test, since takeCost accepts an empty cost
    // and the level would rise for free. takeCost stands last because it already takes the items.
    if (!now || now->expend.empty() || !takeCost(session, now->expend)) return;
    ++artifact->skill_lv;
    session.send(SC_UPDATE_ARTIFACT{{*artifact}});
    session.send(SC_UP_LV{artifact->id, ArtifactGrowth::Skill, kSuccess});
}

void refine(Session& session) {
    // The price comes from the leading artifact's refinement alone and is paid once for all.
    const ServerArtifact* leading = findArtifact(session, kLeadingId);
    const ArtifactRefineCfg* now = leading ? findValue(rowOf(*leading).artifact_refine, leading->refine_lv) : nullptr;
    if (!now || now->expend.empty() || !takeCost(session, now->expend)) return;
    // The comparison is true for levels from 0 up, so growAll reports the artifacts it has raised.
    growAll(session, [](ServerArtifact& artifact) { return ++artifact.refine_lv > 0; });
}

void inlaySeals(Session& session, const CS_INLAY_SEAL& request) {
    // Zero has to be refused here, as takeCost would let it pass as a cost of nothing.
    if (request.count <= 0 || !takeCost(session, {{kSealItem, request.count}})) return;
    growAll(session, [&](ServerArtifact& artifact) {
        const int most = rowOf(artifact).artifact_lv.at(artifact.lv).seal_num;
        // The artifact's level limits its seals: with 8 inlaid, 5 more and a limit of 10, it ends
        // at 10. The cast follows the limit, so the result fits an int.
        artifact.seal_num = static_cast<int>(std::min<Amount>(artifact.seal_num + request.count, most));
        return true;
    });
}

/// Whether it has moved a task.
bool countDeed(std::vector<Task>& tasks, const std::map<int, UnlockTaskCfg>& rules, Deed deed, Amount amount) {
    // Stays false when the counts are unchanged, which spares the caller a message.
    bool hasMoved = false;
    for (Task& task : tasks) {
        // A task without a rule makes at() throw, and so does a running task whose event is not in
        // kDeeds. A new event in the tables therefore needs an entry there.
        const UnlockTaskCfg& rule = rules.at(task.task_id);
        if (task.state != Task::State::InProgress || kDeeds.at(rule.event) != deed) continue;
        // The count stops at the goal, so the test for equality below is enough: with a goal of
        // 10, a progress of 12 is stored as 10 and the task is reached.
        const Amount count = std::min<Amount>(progressAfter(deed, task.count, amount), rule.value);
        hasMoved |= count != task.count;
        task.count = count;
        if (count == rule.value) task.state = Task::State::Reached;
    }
    return hasMoved;
}

/// Also for the artifacts that come later.
void countDeeds(Session& session, Deed deed, Amount amount) {
    // countDeed stands first in the condition so that it runs whatever the artifact's state.
    // Locked artifacts gather progress silently; only the one being activated is reported.
    for (ServerArtifact& artifact : infoOf(session).artifacts)
        if (countDeed(artifact.task_list, rowOf(artifact).task_limit, deed, amount) &&
            artifact.state == ArtifactState::Activating)
            session.send(SC_UPDATE_TASK{artifact.id, artifact.task_list});
    for (ServerArtifactMagic& magic : infoOf(session).magics)
        if (countDeed(magic.task_list, rowOf(magic).task_limit, deed, amount))
            session.send(SC_UPDATE_MAGIC_TASK{magic.id, magic.task_list});
}

/// Pays for a reached task. Tells whether all are claimed now.
bool claim(Session& session, std::vector<Task>& tasks, const std::map<int, UnlockTaskCfg>& rules, int id) {
    // An unknown, unfinished or already claimed task gives false, so a repeated request can't
    // activate anything again.
    Task* task = findBy(tasks, &Task::task_id, id);
    if (!task || task->state != Task::State::Reached) return false;
    // Claimed before the award is paid, so the same task can't pay twice.
    task->state = Task::State::Claimed;
    payAward(session, rules.at(id).task_award);
    return std::ranges::all_of(tasks, [](const Task& other) { return other.state == Task::State::Claimed; });
}

void activate(Session& session, ServerArtifact& artifact) {
    // The state has to change first, because computeAttrs passes over artifacts that are not
    // activated.
    artifact.state = ArtifactState::Activated;
    computeAttrs(artifact);
    SC_UPDATE_ARTIFACT update{{artifact}};
    // Artifacts open in the order of their ids: activating 3 lets the tasks of 4 be claimed. After
    // the last one there is no next, and the update holds a single entry.
    if (ServerArtifact* next = findArtifact(session, artifact.id + 1)) {
        next->state = ArtifactState::Activating;
        update.artifacts.push_back(*next);
    }
    session.send(update);
    session.send(SC_ACTIVE_ARTIFACT{artifact.id});
}

void claimTask(Session& session, const CS_GET_AWARD& request) {
    ServerArtifact* artifact = findArtifact(session, request.artifactId);
    if (!artifact || artifact->state != ArtifactState::Activating) return;
    // The result is kept so that the client gets the task list before the activation.
    const bool isDone = claim(session, artifact->task_list, rowOf(*artifact).task_limit, request.taskId);
    session.send(SC_UPDATE_TASK{artifact->id, artifact->task_list});
    if (isDone) activate(session, *artifact);
}

/// What an artifact wears follows a limited form to its permanent version.
void activate(Session& session, ServerArtifactMagic& magic, std::int64_t expiry = 0) {
    // An expiry of 0 means for good.
    magic.state = true;
    magic.time = expiry;
    SC_UPDATE_MAGIC update{{magic}};
    for (ServerArtifactMagic& limited : infoOf(session).magics) {
        // Only a permanent activation replaces limited forms, and only those whose row points to
        // it. The new form itself is passed over, since its time has just become 0.
        if (limited.time == 0 || expiry != 0 || rowOf(limited).to_forever != magic.id) continue;
        limited.state = false;
        limited.time = 0;
        update.magics.push_back(limited);
        for (ServerArtifact& artifact : infoOf(session).artifacts) {
            if (artifact.magic_id != limited.id) continue;
            artifact.magic_id = magic.id;
            session.send(SC_UPDATE_ARTIFACT{{artifact}});
        }
    }
    session.send(update);
    session.send(SC_ARTIFACT_MAGIC_ACTIVE{magic.id});
}

void takeEndedForms(Session& session) {
    // Reads the optional directly instead of through infoOf, which would create an empty record
    // before the data file has filled it.
    std::optional<SC_ARTIFACT_INFO>& info = session.state<Artifacts>().info;
    if (!info) return;
    for (ServerArtifactMagic& magic : info->magics) {
        if (!magic.state || !isDue(session.now(), magic.time)) continue;
        // With the state off, later heartbeats pass over this form. Its time stays in the past,
        // which useFormItem counts as no weeks left.
        magic.state = false;
        for (ServerArtifact& artifact : info->artifacts) {
            if (artifact.magic_id != magic.id) continue;
            artifact.magic_id = 0;
            session.send(SC_UPDATE_ARTIFACT{{artifact}});
        }
        session.send(SC_UPDATE_MAGIC{{magic}});
    }
}

void claimMagicTask(Session& session, const CS_GET_MAGIC_AWARD& request) {
    ServerArtifactMagic* magic = findMagic(session, request.magicId);
    if (!magic || magic->state) return;
    const bool isDone = claim(session, magic->task_list, rowOf(*magic).task_limit, request.taskId);
    session.send(SC_UPDATE_MAGIC_TASK{magic->id, magic->task_list});
    // Without an expiry, so a form earned by tasks is permanent.
    if (isDone) activate(session, *magic);
}

void buyMagic(Session& session, const CS_ACTIVITY_MAGIC& request) {
    ServerArtifactMagic* magic = findMagic(session, request.magicId);
    // Forms that have tasks can't be bought; claimMagicTask unlocks them.
    if (!magic || magic->state || !rowOf(*magic).task_limit.empty()) return;
    const ArtifactMagicCfg& row = rowOf(*magic);
    // A row with an exchange item sells the form for good; any other sells one week for its unlock
    // item.
    if (row.exchange_tid != 0) {
        if (takeCost(session, {{row.exchange_tid, row.exchange_num}})) activate(session, *magic);
    } else if (takeCost(session, {row.unlock_item})) {
        activate(session, *magic, session.now() + kWeek);
    }
}

void wearMagic(Session& session, const CS_ARTIFACT_MAGIC& request) {
    const ServerArtifactMagic* magic = findMagic(session, request.magicId);
    // Form 0 takes off what the artifact wears. Any other has to be active.
    if (!findArtifact(session, request.artifactId) || (request.magicId != 0 && !(magic && magic->state))) return;
    SC_UPDATE_ARTIFACT update;
    for (ServerArtifact& artifact : infoOf(session).artifacts) {
        const bool isWearer = artifact.id == request.artifactId;
        // A form has one wearer at a time. If artifact 1 wears form 5 and artifact 2 asks for it,
        // 1 goes to 0 and 2 to 5 in the same update. For form 0 the others are left out, or all
        // without a form would be reported.
        if (!isWearer && (request.magicId == 0 || artifact.magic_id != request.magicId)) continue;
        artifact.magic_id = isWearer ? request.magicId : 0;
        update.artifacts.push_back(artifact);
    }
    session.send(update);
}

void raiseMagic(Session& session, const CS_ARTIFACT_MAGIC_UP_LV& request) {
    ServerArtifactMagic* magic = findMagic(session, request.magicId);
    const ArtifactMagicLevelCfg* now = magic ? findValue(rowOf(*magic).lv_up_list, magic->lv) : nullptr;
    // As with skills, the current level's row holds the price, and an empty one ends the growth.
    if (!now || !magic->state || now->cost.empty() || !takeCost(session, now->cost)) return;
    ++magic->lv;
    session.send(SC_UPDATE_MAGIC{{*magic}});
}

void smelt(Session& session, const CS_ARTIFACT_FUSION& request) {
    // The recipe is found by the item that is used up, not by its product.
    const ArtifactFusionCfg* recipe = findRowIf<ConfigManager::getArtifactSmeltfig>(
        [&](const ArtifactFusionCfg& row) { return row.tid == request.tid; });
    if (!recipe || request.count <= 0 || !takeCost(session, {{request.tid, request.count}})) return;
    // Only the first entry of the award counts, and it is multiplied: 2 per item and a count of 3
    // give 6.
    ItemCount product = recipe->award_list.at(0);
    product.num *= request.count;
    giveItems(session, {product});
    session.send(SC_ARTIFACT_FUSION{{product}});
}

}  // namespace

// Does not take the used item from the bag itself; true tells the caller that the item had its
// effect.
bool useFormItem(Session& session, int tid) {
    const auto* row = findRowIf<ConfigManager::getArtifactMagicCfg>(
        [tid](const ArtifactMagicCfg& form) { return form.item_id == tid; });
    ServerArtifactMagic* magic = row ? findMagic(session, row->id) : nullptr;
    if (!magic) return false;
    // A permanent form names itself in `to_forever`, a limited one names another row.
    const bool isLimited = row->to_forever != row->id;
    const ServerArtifactMagic* forever = findMagic(session, row->to_forever);
    // With the permanent form already active, a further item for it or its limited version turns
    // into the row's return items.
    if (forever->state) {
        payAward(session, row->return_item);
        return true;
    }
    for (const ServerArtifactMagic& owned : infoOf(session).magics) {
        // Time left on a limited form is paid back when its permanent version arrives. This has to
        // come before activate, which sets that time to 0.
        if (isLimited || owned.time == 0 || rowOf(owned).to_forever != row->id) continue;
        ItemCount rest = rowOf(owned).return_item.at(0);
        // A started week counts in full: a week and a half left gives twice the return item. An
        // expired form gives 0, which giveItems skips.
        rest.num *= ceilDiv(std::max<std::int64_t>(owned.time - session.now(), 0), kWeek);
        giveItems(session, {rest});
    }
    // Extends from the later of the old end and now: three days left become ten, while an expired
    // form gets seven days from now.
    activate(session, *magic, isLimited ? std::max(magic->time, session.now()) + kWeek : 0);
    return true;
}

void registerArtifact(Script& script) {
    script.amend<SC_ARTIFACT_INFO>([](Session& session, SC_ARTIFACT_INFO& info) {
        auto& kept = session.state<Artifacts>().info;
        if (!kept) {
            // Copied first, then computed, so the message below carries the computed attributes at
            // the first entry too.
            kept = info;
            for (ServerArtifact& artifact : kept->artifacts) computeAttrs(artifact);
        }
        info = *kept;
    });
    script.onHeartbeat(takeEndedForms);
    script.onDeed(countDeeds);
    script.on<CS_GET_AWARD>(claimTask);
    script.on<CS_UP_LV>([](Session& session, const CS_UP_LV&) { tryLevel(session); });
    script.on<CS_UP_SKILL>(raiseSkill);
    script.on<CS_REFINE>([](Session& session, const CS_REFINE&) { refine(session); });
    script.on<CS_INLAY_SEAL>(inlaySeals);
    script.on<CS_GET_MAGIC_AWARD>(claimMagicTask);
    script.on<CS_ACTIVITY_MAGIC>(buyMagic);
    script.on<CS_ARTIFACT_MAGIC>(wearMagic);
    script.on<CS_ARTIFACT_MAGIC_UP_LV>(raiseMagic);
    script.on<CS_ARTIFACT_FUSION>(smelt);
}

}  // namespace standin
