/*
 * Turns the JSON of a skill display into a SkillDisplay. Members wraps one JSON object, converts
 * its values and records each key that is asked for; finish then compares that record with the
 * keys present, so it has to come after the last read. The readers below each handle one part, and
 * readSkillDisplay joins them. A value of the wrong shape throws in either mode, while unknown
 * keys and unreadable numbers are errors only when strict.
 */
#include <set>

#include "base/Error.h"
#include "base/Json.h"
#include "base/Numbers.h"
#include "base/Ranges.h"
#include "base/Text.h"
#include "package/battle/model/SkillDisplay.h"

namespace {

/// Reads the members of one object, texts and numbers alike, and notes which were asked for.
class Members {
public:
    // Null is accepted as an object without members, which lets an optional part be read like any
    // other and yield its defaults.
    Members(const Json& object, std::string path, bool strict)
        : _object(object), _path(std::move(path)), _strict(strict) {
        require(object.isNull() || object.isObject(), "{}: expected an object", _path);
    }

    // Every read goes through here, since a key that skips it would be reported as unknown by
    // finish.
    const Json& take(std::string_view key) {
        _taken.emplace(key);
        return _object[key];
    }
    Members object(std::string_view key) { return child(take(key), key); }
    // For an element of a list, which has no key of its own to take. The path grows with each
    // level, so an error tells where the value sits.
    Members child(const Json& object, std::string_view key) const {
        return {object, fmt::format("{}: {}", _path, key), _strict};
    }

    const Json::Array& list(std::string_view key) {
        // Static, because the function returns a reference that must outlive the call.
        static const Json::Array kEmpty;
        const Json& value = take(key);
        require(value.isNull() || value.isArray(), "{}: {}: expected a list", _path, key);
        return value.isNull() ? kEmpty : value.elements();
    }

    // A number becomes text first, so 5 and "5" read alike and the number readers below need only
    // one route.
    std::string text(std::string_view key) {
        const Json& value = take(key);
        if (value.isNumber()) return toText(value.asNumber());
        require(value.isNull() || value.isText(), "{}: {}: expected a text or a number", _path, key);
        return value.isNull() ? "" : value.asText();
    }

    std::string name(std::string_view key) {
        std::string value = text(key);
        return value == "0" ? "" : value;
    }

    // "0.3,x" gives 0.3 and 0 when not strict. The bad piece keeps its place, so later values
    // still belong to the right hit.
    std::vector<double> numbers(std::string_view key) {
        return mapped(splitAny(text(key), ","), [&](const std::string& piece) {
            const std::optional<double> number = parseNumber(piece);
            require(number || !_strict, "{}: {}: \"{}\" is no number", _path, key, piece);
            return number.value_or(0);
        });
    }
    // Takes the first of a list. The fallback is for a field without any value; an unreadable one
    // counts as 0.
    double number(std::string_view key, double fallback = 0) { return atOr(numbers(key), 0, fallback); }
    int integer(std::string_view key, int fallback = 0) { return toInt(number(key, fallback)); }

    void finish() const {
        if (!_strict || _object.isNull()) return;
        for (const auto& [key, value] : _object.members()) require(_taken.contains(key), "{}: unknown {}", _path, key);
    }

private:
    // A reference, so the JSON must outlive this object and the children made from it.
    const Json& _object;
    std::string _path;
    bool _strict;
    std::set<std::string> _taken;
};

// The file spreads an action over six maps beside the list of names. This gathers them by key into
// one SkillAction per name, in list order.
std::vector<SkillAction> readActions(Members& file) {
    Members times = file.object("ATTACK_ACTION_TIME"), hitTimes = file.object("ATTACK_ACTION_HITED_TIME"),
            hitBacks = file.object("ATTACK_ACTION_HITED_BACK"), shakes = file.object("SHAKE_TYPE"),
            effects = file.object("ATTACK_ACTION_EFFECT"), hitEffects = file.object("HITED_EFFECT_NAME");

    std::vector<SkillAction> actions;
    for (const Json& name : file.list("ATTACK_ACTION_NAME")) {
        // The position counts from 1, and the list has not grown yet, hence the added one. The
        // maps are searched by this key, while the action keeps the name as written.
        const std::string key = BattleDefine::fixActionName(name.asText(), static_cast<int>(actions.size()) + 1);
        Members effect = effects.object(key);
        // Zero hit times are dropped but the lists beside them are not, so hits are numbered by
        // what remains. With times "0,0.4" and hit backs "10,20", the hit at 0.4 is hit 1 and gets
        // 10.
        actions.push_back({.name = name.asText(),
                           .time = times.number(key),
                           .hitTimes = filtered(hitTimes.numbers(key), [](double time) { return time != 0; }),
                           .hitBacks = hitBacks.numbers(key),
                           .shakes = mapped(shakes.numbers(key), toInt),
                           .effectName = effect.name("effectName"),
                           .effectSubAction = effect.name("subAction"),
                           .effectDelay = effect.number("delay"),
                           .hitEffect = hitEffects.name(key)});
        effect.finish();
    }
    // Must follow the loop: by now each action has taken its key, so any left over names no
    // action.
    for (const Members* map : {&times, &hitTimes, &hitBacks, &shakes, &effects, &hitEffects}) map->finish();
    return actions;
}

SkillStartEffect readStartEffect(Members entry) {
    SkillStartEffect effect{.delay = entry.number("delay"),
                            .effectName = entry.name("effectName"),
                            .subAction = entry.name("subAction"),
                            .time = entry.number("time"),
                            .x = entry.number("x"),
                            .y = entry.number("y"),
                            .isFront = entry.integer("isFront"),
                            .fixPos = SCENE_EFFECT_POS_TYPE{entry.integer("fixPos")},
                            .scale = entry.number("scale", 1),
                            .params = entry.number("params")};
    entry.finish();
    return effect;
}

// A missing mask reads as type None, which makes it false when tested.
SkillScreenMask readMask(Members entry) {
    const SkillScreenMask mask{.type = SkillScreenMask::Type{entry.integer("Type")},
                               .startTime = entry.number("StartTime"),
                               .whiteMomentTime = entry.number("WhiteMomentTime"),
                               .whiteMomentAlpha = entry.number("WhiteMomentAlpha"),
                               .whiteMomentAlphaTo1Time = entry.number("WhiteMomentAlphaTo1Time"),
                               .whiteDuration = entry.number("WhiteDuration"),
                               .fadeoutTime = entry.number("FadeoutTime")};
    entry.finish();
    return mask;
}

void readApproach(Members& file, SkillDisplay& display) {
    const std::vector<std::string> sing = splitAny(file.text("SING_ACTION"), ",");
    if (!sing.empty() && sing[0] != "0") {
        display.singAction = sing[0];
        // "sing,0.8" chants for 0.8 seconds, and "sing" alone for 1. An unreadable time also gives
        // 1, even when strict, as it does not pass through numbers.
        display.singTime = parseNumber(atOr(sing, 1)).value_or(1);
    }
    const std::vector<double> offset = file.numbers("ATTACK_POS_OFFSET");
    display.posType = ATTACK_POS_TYPE{file.integer("ATTACK_POS_TYPE")};
    // A single number sets x and leaves y at 0.
    display.posOffset = {atOr(offset, 0), atOr(offset, 1)};
    display.moveJump = file.integer("ATTACK_MOVE_IS_JUMP");
    display.moveJumpBack = file.integer("ATTACK_MOVE_IS_JUMP_BACK");
    display.jumpHeight = file.number("ATTACK_MOVE_JUMP_HEIGHT");
    display.moveSpeed = file.number("ATTACK_MOVE_SPEED");
    display.moveAction = file.name("ATTACK_MOVE_ACTION");
    display.moveEffect = file.name("ATTACK_MOVE_EFFECT");
}

}  // namespace

SkillDisplay readSkillDisplay(const Json& json, std::string_view source, bool strict) {
    Members file(json, std::string(source), strict);
    SkillDisplay display;
    display.id = file.integer("ID");
    // The fallback is the member's own default, so that value is stated only in the struct.
    display.totalTime = file.number("TOTAL_TIME", display.totalTime);
    readApproach(file, display);

    display.actions = readActions(file);
    display.effectType = ATTACK_EFFECT_TYPE{file.integer("ATTACK_EFFECT_TYPE")};
    for (const Json& entry : file.list("SKILL_START_EFFECT"))
        display.startEffects.push_back(readStartEffect(file.child(entry, "SKILL_START_EFFECT")));
    // On unless the file gives 0 or less; the random flip below is the reverse and stays off
    // unless asked for.
    display.hitEffectOnTop = file.number("HITED_EFFECT_ON_TOP", 1) > 0;
    display.hitEffectRandomFlip = file.number("HITED_EFFECT_ROTATE_RANDOM") > 0;
    display.mask = readMask(file.object("SCREEN_MASK"));
    display.mask2 = readMask(file.object("SCREEN_MASK2"));

    // "1,0.2,0.9" means enabled 1, hidden at 0.2 and shown at 0.9; missing pieces are 0.
    const std::vector<double> hide = file.numbers("HERO_HIDE");
    display.heroHide = {atOr(hide, 0), atOr(hide, 1), atOr(hide, 2)};
    display.hitedType = file.integer("HITED_TYPE", display.hitedType);
    display.leftModel = file.integer("LEFT_MODEL");
    display.rightModel = file.integer("RIGHT_MODEL");

    // The default display carries these, and nothing reads them.
    file.take("ATTACK_SCREEN_MASK_TYPE");
    // Taking a key without using it is enough to let it pass the strict check.
    file.take("SHAKE_SCREEN_TYPE");
    file.finish();
    return display;
}
