/*
 * Runs the two screens that put balls into slots. The chooser settles one slot and sends its
 * choice on confirm. The other edits a draft of all slots in _placed by taps and drags, and sends
 * it as a whole on save. Neither writes to the model. Balls are compared by reference in both, so
 * a list and the choice or draft beside it must share the same records.
 */
#include "package/dragon/view/DragonBallSlotViews.h"

#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/common/EmptyNotice.h"
#include "package/common/LongPress.h"
#include "package/dragon/DragonController.h"
#include "package/dragon/DragonProtocol.h"
#include "package/dragon/view/DragonBallLists.h"
#include "package/hero/model/vo/HeroSkillVo.h"
#include "package/props/view/PropSkill.h"
#include "package/tips/TipsController.h"

using namespace DragonDefine;

namespace {

constexpr TextId kNoBalls{51168}, kChooseOne{51171};
constexpr TextId kNoEmptySlot{51179}, kKindPlaced{51180};

constexpr int kDraggedOrder = 9999;

DragonModel& dragon() {
    return DragonController::get().getModel();
}

/// Only an evolved ball of the bag is one of a kind.
DragonBallKey inlayKeyOf(const ItemVo& ball) {
    // An evolved ball goes by its item id, which tells it from others of its template. A plain
    // ball, or a slotted one without an id, goes by its template id as text.
    return DragonBallKey(ball.getID() && ball.getDragonBallCanEvo() ? ball.getID().value : toText(ball.getTID()));
}

/// When all slots change at once, any ball of the bag goes by its item id.
DragonBallKey changeKeyOf(const Ref<ItemVo>& ball, int slotId) {
    if (ball) return DragonBallKey(ball->getID() ? ball->getID().value : toText(ball->getTID()));
    // An empty place sends the ball that this client does not know, so that saving does not drop
    // it. Where there is none, the key is "0".
    return DragonBallKey(toText(dragon().getUnknownBall(slotId)));
}

/// 0 for a ball without a row.
int kindOf(const Ref<ItemVo>& ball) {
    // An empty place also gives 0, so this can be mapped over all of _placed.
    const auto row = ball ? ConfigManager::getDragonBallConfig(ball->getTID()) : ConfigRow<DragonBallCfg>();
    return row ? row->type : 0;
}

}  // namespace

void DragonBallChooseView::bindAllEvents() {
    onClick("btn_choose", &DragonBallChooseView::confirm);
}

void DragonBallChooseView::active(const Ref<DragonSlotInfoVo>& slot) {
    // All three are set before the list is filled, because fill() reads _better and _chosen.
    _slot = slot;
    _better = dragon().checkInlayDragonBall(slot->slot_id);
    _chosen = nullptr;

    // A ball that sits in any slot, at the same level, adds nothing.
    const auto isWanted = [](const ItemVo& ball) {
        // A slotted ball of type 3 and level 2 hides other plain balls of type 3 and level 2, but
        // not those of level 3. A ball without a row is not wanted. Evolved balls are listed by
        // getInlayBalls() whatever this says.
        const auto row = ConfigManager::getDragonBallConfig(ball.getTID());
        return row && std::ranges::none_of(dragon().getDragonSlotList(), [&row](const auto& other) {
                   const auto slotted = ConfigManager::getDragonBallConfig(other->dragon_ball_tid);
                   return slotted && slotted->type == row->type && slotted->lvl == row->lvl;
               });
    };
    _balls = getInlayBalls(isWanted);
    // The current ball goes to the front of the sorted list, ahead of better ones.
    if (slot->dragon_ball_tid != 0) _balls.insert(_balls.begin(), createSlottedBall(*slot));

    setItemsOrNotice(
        *_list, _balls, [this](Widget& row, const Ref<ItemVo>& ball) { fill(row, ball); }, kNoBalls,
        ScrollPosition::Reset);
    // Needed for an empty list too, where no row is filled and the hint has to appear.
    showChosen();
}

void DragonBallChooseView::fill(Widget& row, const Ref<ItemVo>& ball) {
    // With nothing chosen, the next ball that comes into view is.
    if (!_chosen) {
        _chosen = ball;
        showChosen();
    }
    // A tap on the chosen ball clears the choice, which is how a slot can be emptied.
    showBallRow(row, ball, ball == _chosen, whileAlive([this, ball] { choose(ball == _chosen ? nullptr : ball); }));
    // For an empty slot bestTid is 0, which matches no ball, so no row gets a dot.
    UIUtil::setRedDocVisible(refOf(row), _better && ball->getTID() == _better.bestTid);
}

// Moves the mark on the rows that the list currently has. The index of a row is that of its ball
// in _balls, so the two must keep the same order.
void DragonBallChooseView::choose(const Ref<ItemVo>& ball) {
    _chosen = ball;
    // The rows are not filled again, which would choose the first of them.
    for (int index = 0; index < std::ssize(_balls); ++index)
        if (const Ref<Widget> row = _list->getItem(index))
            row->find("img_select")->setVisible(_balls[index] == _chosen);
    showChosen();
}

void DragonBallChooseView::showChosen() {
    const Ref<Widget> panel = find("wt_chosen");
    panel->setVisible(_chosen != nullptr);
    find("lab_hint")->setVisible(_chosen == nullptr);
    if (!_chosen) return;
    showBallHead(*panel, _chosen);
    // Without a config row the name and cell stay, and the skill part is hidden.
    const auto row = ConfigManager::getDragonBallConfig(_chosen->getTID());
    panel->find("wt_skillInfo")->setVisible(static_cast<bool>(row));
    if (!row) return;
    const HeroSkillVo skill(row->skill);
    PropSkill::createHead(panel->find("wt_skill"), row->skill);
    panel->find<Label>("lab_skill")->setText(worded("{}Lv.{}", skill.getName(), skill.getLevel()));
    panel->find<Label>("lab_type")->setText(skill.getTypeStr());
    panel->find<RichLabel>("rlab_des")->setText(skill.getDes());
    panel->find("lv_des")->restack();
}

void DragonBallChooseView::confirm() {
    // No choice means taking the ball out, which is pointless for an empty slot: a toast asks for
    // a choice and the view stays open. For a filled slot the key "0" is sent.
    if (!_chosen && _slot->dragon_ball_tid == 0) return TipsController::get().showTips(kChooseOne);
    DragonController::get().reqDragonSlotOperate(
        OperateType::Inlay, {{_slot->slot_id, _chosen ? inlayKeyOf(*_chosen) : DragonBallKey("0")}});
    close();
}

void DragonBallChangeView::bindAllEvents() {
    onClick("btn_save", &DragonBallChangeView::save);
}

void DragonBallChangeView::active() {
    // A plain ball whose template already sits in a slot is left out, as the slotted record is
    // added below. Evolved balls are listed regardless.
    ItemVos balls = getInlayBalls([](const ItemVo& ball) { return !dragon().getDragonSlotInfoVo2(ball.getTID()); });
    _placed = {};
    for (const Ref<DragonSlotInfoVo>& slot : dragon().getDragonSlotList()) {
        if (slot->dragon_ball_tid == 0) continue;
        const Ref<ItemVo> ball = createSlottedBall(*slot);
        // Slot ids start at 1 and places at 0, so slot 3 fills place 2. The same record goes into
        // the draft and the list; a second one would make the row look unplaced.
        _placed.at(slot->slot_id - 1) = ball;
        balls.insert(balls.begin(), ball);
    }
    const auto fill = [this](Widget& row, const Ref<ItemVo>& ball) {
        showBallRow(row, ball, contains(_placed, ball), whileAlive([this, ball] { toggle(ball); }));
    };
    setItemsOrNotice(*_list, balls, fill, kNoBalls, ScrollPosition::Reset);
    refresh();
}

void DragonBallChangeView::deactive() {
    // The press is cancelled before the dragged copy is destroyed, and the cleared pointer makes a
    // late move or drop do nothing.
    cancelPress();
    if (_dragged) std::exchange(_dragged, nullptr)->destroy();
}

bool DragonBallChangeView::isOpen(int index) const {
    return dragon().getDragonSlotInfoVo(index + 1) != nullptr;
}

// A ball in the draft is taken out of its place, any other is put into one. The refresh follows in
// both cases, so rows and slots agree.
void DragonBallChangeView::toggle(const Ref<ItemVo>& ball) {
    const auto slot = std::ranges::find(_placed, ball);
    slot == _placed.end() ? place(ball) : void(*slot = nullptr);
    refresh();
}

// Takes the first open place that is empty. The kind is checked only once such a place is found,
// so with all places full the toast is about space even for a repeated kind. With kinds 2, 0, 5, 0
// and all places open, a ball of kind 5 is refused and one of kind 3 goes to index 1. A ball
// without a row has kind 0 and is refused as well.
void DragonBallChangeView::place(const Ref<ItemVo>& ball) {
    for (int index = 0; index < kSlots; ++index) {
        if (!isOpen(index) || _placed[index]) continue;
        const int kind = kindOf(ball);
        if (kind == 0 || contains(mapped(_placed, &kindOf), kind)) return TipsController::get().showTips(kKindPlaced);
        _placed[index] = ball;
        return;
    }
    TipsController::get().showTips(kNoEmptySlot);
}

void DragonBallChangeView::refresh() {
    _list->refreshItems();
    for (int index = 0; index < kSlots; ++index) showSlot(index);
}

void DragonBallChangeView::showSlot(int index) {
    const Ref<Widget>&slot = _slots[index], skill = slot->find("wt_skill");
    const Ref<ItemVo> ball = _placed[index];
    slot->find("img_lock")->setVisible(!isOpen(index));
    slot->find("lab_star")->setVisible(ball != nullptr);
    // Old handlers and the old skill are removed before the early return, so an emptied slot
    // neither reacts nor shows its former ball.
    slot->removeAllEvents();
    PropSkill::clear(skill);
    if (!ball) return;
    slot->find<Label>("lab_star")->setText(ball->getItemStar());
    const auto row = ConfigManager::getDragonBallConfig(ball->getTID());
    if (row) PropSkill::createHead(skill, row->skill, {.showTips = false});

    PressHandlers touch{.onTap = whileAlive([this, index] {
                            // Empties the place in the draft only; the model keeps its ball until
                            // a save has gone through.
                            _placed[index] = nullptr;
                            refresh();
                        }),
                        // However long it is held, it can still be dragged.
                        .seconds = std::numeric_limits<double>::max()};
    // What is dragged is a copy of the skill head, which is drawn only for a ball with a row.
    if (row) {
        touch.onDragBegan = whileAlive([this, index](Vec2 point) { lift(index, point); });
        touch.onDragMoved = whileAlive([this](Vec2 point) {
            if (_dragged) _dragged->setScreenPosition(point);
        });
        touch.onDragEnded = whileAlive([this, index] { drop(index); });
    }
    bindPress(slot, touch);
}

void DragonBallChangeView::lift(int index, Vec2 point) {
    const Ref<Widget> skill = _slots[index]->find("wt_skill");
    // Copied before the original is hidden, so that the copy is visible. The original keeps its
    // place in the slot until drop().
    _dragged = skill->clone();
    find("wt_drag")->addChild(_dragged, kDraggedOrder);
    _dragged->setScreenPosition(point);
    skill->setVisible(false);
}

void DragonBallChangeView::drop(int index) {
    if (!_dragged) return;
    // The centre of the copy decides the target, not the finger, and is read before the copy is
    // destroyed.
    const Vec2 point = _dragged->getScreenRect().center();
    std::exchange(_dragged, nullptr)->destroy();
    _slots[index]->find("wt_skill")->setVisible(true);
    for (int target = 0; target < kSlots; ++target) {
        // The ball's own slot and closed ones are no targets. Released outside the others, it
        // stays where it was.
        if (target == index || !isOpen(target) || !_slots[target]->containsScreenPoint(point)) continue;
        // Swapping also serves an empty target: from index 0 to an empty index 2, the ball moves
        // and 0 becomes empty. The set of kinds stays the same, so no new check is needed.
        std::swap(_placed[index], _placed[target]);
        break;
    }
    refresh();
}

bool DragonBallChangeView::hasChanged() const {
    return std::ranges::any_of(dragon().getDragonSlotList(), [this](const Ref<DragonSlotInfoVo>& slot) {
        // Two balls traded between slots show as changed through their templates. A record with an
        // id came from the bag, so it counts as a change even if the template is equal.
        const Ref<ItemVo>& ball = _placed.at(slot->slot_id - 1);
        // An evolved ball may come from the bag for another of its template.
        return (ball ? ball->getTID() : 0) != slot->dragon_ball_tid || (ball && ball->getID());
    });
}

void DragonBallChangeView::save() {
    // An unchanged draft sends nothing and just closes. A changed one sends an entry for each of
    // the kSlots places, with empty and closed ones included, as index 0 for slot 1 and so on.
    if (hasChanged()) {
        std::vector<DragonSlotChange> slots;
        for (int index = 0; index < kSlots; ++index)
            slots.push_back({index + 1, changeKeyOf(_placed[index], index + 1)});
        DragonController::get().reqDragonSlotOperate(OperateType::ChangeSkill, slots);
    }
    close();
}
