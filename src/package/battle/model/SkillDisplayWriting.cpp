/*
 * Writes one SkillDisplay as the text of a commented, JSON-like config. writeSkillDisplay collects
 * a finished text for each field in a fixed order and joins them at the end. The helpers return
 * values already in written form, so a string has to be quoted before it becomes a field's value.
 * Values kept per action go through byAction, which pairs each action's key with its value and
 * treats an empty text as no entry. The `//` comments are part of the output, so whatever reads it
 * must accept them.
 */
#include "base/Json.h"
#include "base/Ranges.h"
#include "base/Text.h"
#include "package/battle/model/SkillDisplay.h"

namespace {

using Lines = std::vector<std::string>;

// Dumping through Json adds the quotes and the escapes, so a quote or backslash inside the text
// cannot end the string early.
std::string jsonText(const std::string& text) {
    return Json(text).dump();
}

// An empty name is written as "0", which the written field comments explain as none.
std::string nameText(const std::string& name) {
    return jsonText(name.empty() ? "0" : name);
}

// The numbers become one quoted string, not a JSON array: 1 and 2 give "1,2" with its quotes.
template <class Number>
std::string listText(const std::vector<Number>& numbers) {
    return jsonText(join(mapped(numbers, [](Number number) { return toText(number); }), ","));
}

/// Nothing for a list that says nothing.
template <class Number>
std::string listTextUnlessZero(const std::vector<Number>& numbers) {
    // An empty list and a list of zeros both give an empty text, which byAction leaves out. One
    // other number keeps the whole list, so 0 and 3 stay "0,3" and each number keeps its position.
    return findIf(numbers, [](Number number) { return number != 0; }) ? listText(numbers) : "";
}

// Commas stand only between lines, so the last entry has none after it. With no lines the braced
// return builds a string of just the two brackets.
std::string block(char open, const Lines& lines, char close) {
    if (lines.empty()) return {open, close};
    return fmt::format("{}\n    {}\n  {}", open, join(lines, ",\n    "), close);
}

/// An action for which `valueOf` gives nothing has no entry.
std::string byAction(const SkillDisplay& display, std::string (*valueOf)(const SkillAction&)) {
    Lines entries;
    int place = 0;
    for (const SkillAction& action : display.actions) {
        // The place counts from 1 and moves on for each action, even one that gets no entry. If
        // only the first and third actions have values, their keys are still made with 1 and 3.
        const std::string key = BattleDefine::fixActionName(action.name, ++place);
        // Only the key is quoted here; `valueOf` must return its value ready to write.
        if (const std::string value = valueOf(action); !value.empty()) entries.push_back(jsonText(key) + ": " + value);
    }
    return block('{', entries, '}');
}

// Without an effect name there is no entry, even if a delay or sub-action is set.
std::string actionEffectText(const SkillAction& action) {
    if (action.effectName.empty()) return "";
    // The optional member brings its own leading comma, so the object stays well formed when it is
    // left out.
    const std::string subAction =
        action.effectSubAction.empty() ? "" : R"(, "subAction": )" + jsonText(action.effectSubAction);
    // Doubled braces are how fmt writes a literal brace.
    return fmt::format(R"({{"delay": {}, "effectName": {}{}}})", action.effectDelay, jsonText(action.effectName),
                       subAction);
}

// Unlike an action's effect, a start effect has all its members written, with "0" for an empty
// name.
std::string startEffectText(const SkillStartEffect& effect) {
    return fmt::format(R"({{"delay": {}, "effectName": {}, "subAction": {}, "time": {}, "x": {}, "y": {}, )"
                       R"("isFront": {}, "fixPos": {}, "scale": {}, "params": "{}"}})",
                       effect.delay, nameText(effect.effectName), nameText(effect.subAction), effect.time, effect.x,
                       effect.y, effect.isFront, static_cast<int>(effect.fixPos), effect.scale, effect.params);
}

// `types` is the legend put in the comment beside "Type"; it is passed in because the two masks
// list different types. The raw string's line breaks and indents go into the output as they stand.
std::string maskText(const SkillScreenMask& mask, std::string_view types) {
    return fmt::format(R"({{
    "Type": {},  // {}
    "StartTime": {},  // 开始时间点
    "WhiteMomentTime": {},  // 突然变白(黑)时间点
    "WhiteMomentAlpha": {},  // 突然变白（黑）时的alpha值
    "WhiteMomentAlphaTo1Time": {},  // WhiteMomentAlpha突然变白（黑）花的时间
    "WhiteDuration": {},  // 纯白（纯黑）的持续时间
    "FadeoutTime": {}  // 渐变消失时间
  }})",
                       static_cast<int>(mask.type), types, mask.startTime, mask.whiteMomentTime, mask.whiteMomentAlpha,
                       mask.whiteMomentAlphaTo1Time, mask.whiteDuration, mask.fadeoutTime);
}

}  // namespace

std::string writeSkillDisplay(const SkillDisplay& display) {
    Lines fields;
    // `value` is formatted as it is, with no quoting: numbers may come directly, strings must have
    // passed through jsonText or a helper that uses it.
    const auto add = [&](std::string_view name, std::string_view comment, const auto& value) {
        fields.push_back(fmt::format("  // {}\n  \"{}\": {}", comment, name, value));
    };
    using Action = const SkillAction&;
    const auto& hide = display.heroHide;

    add("ID", "播放器id", display.id);
    add("ATTACK_POS_TYPE", "攻击者攻击时移动的坐标类型", static_cast<int>(display.posType));
    add("ATTACK_MOVE_IS_JUMP", "攻击移动时是否为跳跃移动", display.moveJump);
    add("ATTACK_MOVE_IS_JUMP_BACK", "攻击完毕后是否为踊跃返回", display.moveJumpBack);
    add("ATTACK_MOVE_JUMP_HEIGHT", "攻击跳跃的高度", display.jumpHeight);
    // These are the plain action names in order, repeats included, while the tables below use the
    // keys from fixActionName.
    add("ATTACK_ACTION_NAME", "攻击动作的名称列表",
        block('[', mapped(display.actions, [](Action action) { return jsonText(action.name); }), ']'));
    add("ATTACK_ACTION_HITED_TIME", "攻击动作的名称对应的受击时间点（没有则为总时间的一半）",
        byAction(display, [](Action action) { return listTextUnlessZero(action.hitTimes); }));
    add("ATTACK_ACTION_HITED_BACK", "攻击动作的名称对应的受击后退距离（没有则为不后退）",
        byAction(display, [](Action action) { return listTextUnlessZero(action.hitBacks); }));
    add("ATTACK_ACTION_TIME", "攻击动作的名称对应的时间（没有则为默认值）",
        byAction(display, [](Action action) { return action.time != 0 ? toText(action.time) : ""; }));
    add("SHAKE_TYPE", "攻击动作的名称对应的震屏类型",
        byAction(display, [](Action action) { return listTextUnlessZero(action.shakes); }));
    add("ATTACK_EFFECT_TYPE", "攻击特效类型", static_cast<int>(display.effectType));
    add("ATTACK_ACTION_EFFECT", "攻击动作对应的特效名称(0或nil表示没特效)(绑定在攻击英雄身上)",
        byAction(display, actionEffectText));
    add("SKILL_START_EFFECT", "技能开始后的特效列表{延迟, 特效名, 总时长(0表示默认), x, y, 上层}",
        block('[', mapped(display.startEffects, startEffectText), ']'));
    add("ATTACK_MOVE_EFFECT", "攻击移动时的特效ID(0表示没有)", nameText(display.moveEffect));
    add("ATTACK_MOVE_ACTION", "攻击移动动作(0表示没有)", nameText(display.moveAction));
    add("ATTACK_MOVE_SPEED", "攻击移动速度(0表示默认)", display.moveSpeed);
    add("HITED_TYPE", "受创类型", display.hitedType);
    // The number type is spelled out because a braced list gives the template nothing to deduce it
    // from.
    add("ATTACK_POS_OFFSET", "攻击目标坐标偏移", listText<double>({display.posOffset.x, display.posOffset.y}));
    add("HERO_HIDE", "释放技能时的武将隐藏表现", listText<double>({hide.enabled, hide.hideTime, hide.showTime}));
    // Action and time share one string, as in "name,time". Without an action it is "0,0", whatever
    // the time says.
    add("SING_ACTION", "吟唱动作",
        jsonText(display.singAction.empty() ? "0,0" : display.singAction + ',' + toText(display.singTime)));
    add("HITED_EFFECT_NAME", "受创特效名称，被动作攻击时播放",
        byAction(display, [](Action action) { return action.hitEffect.empty() ? "" : jsonText(action.hitEffect); }));
    add("TOTAL_TIME", "总播放时长", display.totalTime);
    // The conversion to int writes a flag as 1 or 0, where fmt would write a bool as true or
    // false.
    add("HITED_EFFECT_ROTATE_RANDOM", "受创特效角度随机", int{display.hitEffectRandomFlip});
    add("HITED_EFFECT_ON_TOP", "受创特效在上层", int{display.hitEffectOnTop});
    add("LEFT_MODEL", "编辑器测试使用的左边模型", jsonText(toText(display.leftModel)));
    add("RIGHT_MODEL", "编辑器测试使用的右边模型", jsonText(toText(display.rightModel)));
    // A mask that is not set leaves its whole field out instead of writing zeros.
    if (display.mask) add("SCREEN_MASK", "遮罩数据", maskText(display.mask, "0:没有遮罩 1：白屏 2黑屏"));
    if (display.mask2) add("SCREEN_MASK2", "遮罩数据2", maskText(display.mask2, "0:没有遮罩 1：白屏 2黑屏 3上层黑屏"));

    return fmt::format("// 技能表现配置(自动生成，请务修改)\n{{\n{}\n}}\n", join(fields, ",\n\n"));
}
