/*
 * Copies a skill display into named text boxes and reads it back, both ways through the JSON of
 * its file. The field tables pair each box with a member, so that one loop serves for showing and
 * one for capturing. Effects and actions are list rows: effects are stored as an array, actions as
 * an array of names plus maps whose keys join the name and the row's place. Showing and capturing
 * must build those keys alike, or an action loses its entries.
 */
#include "package/battle/editor/SkillEditorForm.h"

#include <span>

#include "base/Json.h"
#include "base/Ranges.h"
#include "base/Text.h"
#include "platform/qx/EditBox.h"
#include "platform/qx/ListBox.h"

namespace {

/// A box and the member of the file that it holds.
struct Field {
    std::string_view box, member;
    /// Only a number has one: what it is when the box holds none.
    std::optional<double> fallback;
};
using Fields = std::span<const Field>;

// The id and jump boxes are missing here: showing must leave the id alone, and the jump box holds
// two members at once.
constexpr Field kPlainFields[]{
    {"wt_item_attack_pos", "ATTACK_POS_TYPE", 2},
    {"wt_item_attack_effect_type", "ATTACK_EFFECT_TYPE", 0},
    {"wt_item_jump_height", "ATTACK_MOVE_JUMP_HEIGHT", 0},
    {"wt_item_move_effect", "ATTACK_MOVE_EFFECT"},
    {"wt_item_move_action", "ATTACK_MOVE_ACTION"},
    {"wt_item_move_speed", "ATTACK_MOVE_SPEED", 0},
    {"wt_item_move_offset", "ATTACK_POS_OFFSET"},
    {"wt_hero_hide", "HERO_HIDE"},
    {"wt_item_sing_effect", "SING_ACTION"},
    {"wt_item_hited_type", "HITED_TYPE", 1},
    {"wt_item_total_time", "TOTAL_TIME", 0},
    {"wt_hited_random", "HITED_EFFECT_ROTATE_RANDOM", 0},
    {"wt_hited_top", "HITED_EFFECT_ON_TOP", 0},
    {"wt_item_left_model", "LEFT_MODEL"},
    {"wt_item_right_model", "RIGHT_MODEL"},
};
// Serves both masks. Their panels hold boxes of the same names, so each mask has to be searched
// from its own panel and not from the root.
constexpr Field kMaskFields[]{
    {"wt_item_type", "Type", 0},
    {"wt_item_startTime", "StartTime", 0},
    {"wt_item_momentTime", "WhiteMomentTime", 0},
    {"wt_item_mementAlpha", "WhiteMomentAlpha", 0},
    {"wt_item_mementCost", "WhiteMomentAlphaTo1Time", 0},
    {"wt_item_whiteDuration", "WhiteDuration", 0},
    {"wt_item_fadeoutTime", "FadeoutTime", 0},
};
constexpr Field kEffectFields[]{
    {"hedit_name", "effectName"},
    {"hedit_delay", "delay", 0},
    {"hedit_sub_name", "subAction"},
    {"hedit_x", "x", 0},
    {"hedit_y", "y", 0},
    {"hedit_front", "isFront", 1},
    {"hedit_fix_pos", "fixPos", 1},
    {"hedit_time", "time", 0},
    {"hedit_scale", "scale", 1},
    {"hedit_params", "params"},
};
/// Each member is a map with an entry per action.
constexpr Field kActionFields[]{
    {"wt_item_hited_time", "ATTACK_ACTION_HITED_TIME"},
    {"wt_item_hited_back", "ATTACK_ACTION_HITED_BACK"},
    {"wt_item_action_time", "ATTACK_ACTION_TIME", 0},
    {"wt_item_hited_effect", "HITED_EFFECT_NAME"},
    {"wt_item_shake_screen", "SHAKE_TYPE"},
};
// These boxes sit in the action's row too, but are stored together as one object per action
// instead of one map per member.
constexpr Field kActionEffectFields[]{
    {"wt_item_attack_effect", "effectName"},
    {"wt_item_subaction", "subAction"},
    {"wt_item_effect_delay", "delay", 0},
};
// The name of a fresh row, and also the sign by which addAction sees that the row above is still
// unnamed.
constexpr std::string_view kNewActionName = "action_";

// Whatever is neither text nor number shows as "0", even in a box without a fallback, where
// capturing then stores the text "0".
std::string toBoxText(const Json& value) {
    return value.isText() ? value.asText() : value.isNumber() ? toText(value.asNumber()) : "0";
}

const std::string& textOf(const Widget& parent, std::string_view box) {
    return SkillEditorForm::findBox(parent, box)->getText();
}

void setText(const Widget& parent, std::string_view box, std::string_view text) {
    SkillEditorForm::findBox(parent, box)->setText(text);
}

// With a fallback the result is always a number: "abc" in the attack position box is captured as
// 2. Without one the text is kept as typed, even if it looks like a number.
Json capture(const Widget& parent, const Field& field) {
    const std::string& text = textOf(parent, field.box);
    return field.fallback ? Json(parseNumber(text).value_or(*field.fallback)) : Json(text);
}

Json capture(const Widget& parent, Fields fields) {
    Json record = Json::object();
    for (const Field& field : fields) record.set(field.member, capture(parent, field));
    return record;
}

void show(const Widget& parent, Fields fields, const Json& record) {
    for (const Field& field : fields) setText(parent, field.box, toBoxText(record[field.member]));
}

// Gives each row one key, such as "attack,2" for a second row named "attack". The place in it
// keeps rows of the same name apart. The name is appended before the key is made, so the size of
// names is the row's place counted from 1.
void captureActions(const std::vector<Ref<Widget>>& rows, Json& file) {
    // Takes the map out, adds the entry and puts the whole map back, so that the entries of
    // earlier rows stay.
    const auto setEntry = [&](std::string_view map, const std::string& key, Json value) {
        Json entries = file[map];
        entries.set(key, std::move(value));
        file.set(map, std::move(entries));
    };
    Json::Array names;
    for (const Ref<Widget>& row : rows) {
        names.emplace_back(textOf(*row, "wt_item_name"));
        const std::string key = BattleDefine::fixActionName(names.back().asText(), static_cast<int>(names.size()));
        for (const Field& field : kActionFields) setEntry(field.member, key, capture(*row, field));
        setEntry("ATTACK_ACTION_EFFECT", key, capture(*row, kActionEffectFields));
    }
    file.set("ATTACK_ACTION_NAME", Json::array(std::move(names)));
}

// The order is that of the list: action keys and the index that removeRow looks up both depend on
// it.
std::vector<Ref<Widget>> rowsOf(const ListBox& list) {
    std::vector<Ref<Widget>> rows;
    for (int index = 0; index < list.getItemCount(); ++index) rows.push_back(list.getItem(index));
    return rows;
}

Ref<Widget> addRow(ListBox& list) {
    const Ref<Widget> row = list.addItem();
    list.restack();
    return row;
}

}  // namespace

SkillEditorForm::SkillEditorForm(const Ref<Widget>& root)
    : _root(root), _effects(root->find<ListBox>("lv_effects")), _actions(root->find<ListBox>("lv_actions")) {}

// The name is that of the item around the box; the edit box inside is "hedit_value" in each of
// them, also for effect items such as "hedit_delay".
Ref<EditBox> SkillEditorForm::findBox(const Widget& parent, std::string_view name) {
    return parent.find(name)->find<EditBox>("hedit_value");
}

// Works mostly from the written form of the display, so the boxes show the values as the file
// would hold them.
void SkillEditorForm::refreshDataToView(const SkillDisplay& display) {
    const Json file = Json::parse(writeSkillDisplay(display));
    show(*_root, kPlainFields, file);
    // Two members share this box, with a comma between them at which refreshViewToData splits.
    setText(*_root, "wt_item_jump", fmt::format("{},{}", display.moveJump, display.moveJumpBack));
    show(*_root->find("sc_others"), kMaskFields, file["SCREEN_MASK"]);
    if (display.mask2) show(*_root->find("sc_others2"), kMaskFields, file["SCREEN_MASK2"]);

    // Rows are only ever appended below, so those of the display shown before have to go first.
    _effects->removeAllItems();
    for (const Json& effect : file["SKILL_START_EFFECT"].elements()) show(*addEffect(), kEffectFields, effect);

    _actions->removeAllItems();
    for (const SkillAction& action : display.actions) {
        const Widget& row = *addRow(*_actions);
        // The row is already in the list, so the count is its place from 1, which gives the same
        // key as captureActions.
        const std::string key = BattleDefine::fixActionName(action.name, _actions->getItemCount());
        setText(row, "wt_item_name", action.name);
        for (const Field& field : kActionFields) setText(row, field.box, toBoxText(file[field.member][key]));
        show(row, kActionEffectFields, file["ATTACK_ACTION_EFFECT"][key]);
    }
}

// Starts from an empty object, so a member that has no box is not carried over from the display
// that was loaded.
SkillDisplay SkillEditorForm::refreshViewToData() const {
    Json file = capture(*_root, kPlainFields);
    file.set("ID", textOf(*_root, "wt_item_id"));
    // Without a comma there is no second part; atOr covers that, and an index past the end is
    // never read.
    const std::vector<std::string> jumps = split(textOf(*_root, "wt_item_jump"), ",");
    file.set("ATTACK_MOVE_IS_JUMP", atOr(jumps, 0));
    file.set("ATTACK_MOVE_IS_JUMP_BACK", atOr(jumps, 1));
    file.set("SCREEN_MASK", capture(*_root->find("sc_others"), kMaskFields));
    file.set("SCREEN_MASK2", capture(*_root->find("sc_others2"), kMaskFields));
    file.set("SKILL_START_EFFECT",
             Json::array(mapped(getEffectRows(), [](const Ref<Widget>& row) { return capture(*row, kEffectFields); })));
    captureActions(getActionRows(), file);
    return readSkillDisplay(file, "the skill editor");
}

Ref<Widget> SkillEditorForm::addEffect() {
    return addRow(*_effects);
}

Ref<Widget> SkillEditorForm::addAction() {
    // Taken before the new row is added; otherwise the last row would be the new one itself, which
    // always passes the name test below.
    const std::vector<Ref<Widget>> earlier = getActionRows();
    const Ref<Widget> row = addRow(*_actions);
    setText(*row, "wt_item_name", kNewActionName);
    if (earlier.empty() || textOf(*earlier.back(), "wt_item_name") != kNewActionName) return row;
    // The name is not among these fields, so the copy keeps the unnamed mark and the next new row
    // repeats it in turn.
    for (const Fields fields : {Fields(kActionFields), Fields(kActionEffectFields)})
        for (const Field& field : fields) setText(*row, field.box, textOf(*earlier.back(), field.box));
    return row;
}

std::vector<Ref<Widget>> SkillEditorForm::getEffectRows() const {
    return rowsOf(*_effects);
}

std::vector<Ref<Widget>> SkillEditorForm::getActionRows() const {
    return rowsOf(*_actions);
}

// The row may belong to either list, so both are searched, and its index is looked up afresh
// because earlier removals shift it. Actions below a removed one move up and get new keys at the
// next capture.
void SkillEditorForm::removeRow(const Ref<Widget>& row) {
    for (const Ref<ListBox>& list : {_effects, _actions}) {
        if (const auto index = indexOf(rowsOf(*list), row)) list->removeItem(*index);
        list->restack();
    }
}
