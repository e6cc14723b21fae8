#pragma once

#include <map>
#include <vector>

#include "base/Context.h"
#include "base/Ref.h"
#include "package/battle/model/BattleDefine.h"

class Json;

// The choreography of one look of one skill; docs/battle.md has its file. Times are seconds. Where the file writes "0"
// for no action or effect, the name here is empty; an empty sub-action is the effect's default one.

/// One action of the attacker, with all that hangs on it.
struct SkillAction {
    std::string name;
    /// 0 keeps the animation's own length.
    double time = 0;
    /// From the action's start, and never 0. A negative one stands for the action's middle.
    std::vector<double> hitTimes;
    /// One per hit; a shorter list goes on with 0.
    std::vector<double> hitBacks;
    std::vector<int> shakes;
    /// Played on the attacker, or flown at the target.
    std::string effectName, effectSubAction;
    /// Only the editor reads it.
    double effectDelay = 0;
    /// Played on each unit hit.
    std::string hitEffect;

    // `hit` counts from 1.
    double getHitedBackDis(int hit) const;
    int getScreenShakeType(int hit) const;
    bool operator==(const SkillAction&) const = default;
};

/// An effect that is put on the field once the first action begins.
struct SkillStartEffect {
    double delay = 0;
    std::string effectName, subAction;
    /// 0 keeps the effect's own length.
    double time = 0;
    double x = 0, y = 0;
    /// 0 is the back layer, 3 the upper front layer, any other the front layer; also the depth there.
    int isFront = 0;
    SCENE_EFFECT_POS_TYPE fixPos{};
    double scale = 1;
    /// For a link, the length of the effect's own drawing.
    double params = 0;

    bool operator==(const SkillStartEffect&) const = default;
};

struct SkillScreenMask {
    enum class Type { None = 0, White, Black, BlackOverUnits, BlackUnderInvolved };

    Type type = Type::None;
    double startTime = 0;
    /// The first fade, from nothing to that alpha.
    double whiteMomentTime = 0, whiteMomentAlpha = 0;
    /// The second, on to the type's full alpha.
    double whiteMomentAlphaTo1Time = 0;
    double whiteDuration = 0, fadeoutTime = 0;

    explicit operator bool() const { return type != Type::None; }
    bool operator==(const SkillScreenMask&) const = default;
};

/// Each default is what a file without the field means.
struct SkillDisplay {
    /// Playback does not apply it.
    struct HeroHide {
        double enabled = 0, hideTime = 0, showTime = 0;
        bool operator==(const HeroHide&) const = default;
    };

    int id = 0;
    /// What the timeline gives the attack.
    double totalTime = 1.5;

    /// The chant before the move.
    std::string singAction;
    double singTime = 0;

    ATTACK_POS_TYPE posType = ATTACK_POS_TYPE::None;
    /// For an attacker of the left side.
    Vec2 posOffset;
    /// As in the file; playback asks the getters below.
    int moveJump = 0, moveJumpBack = 0;
    double jumpHeight = 0, moveSpeed = 0;
    std::string moveAction, moveEffect;

    std::vector<SkillAction> actions;
    ATTACK_EFFECT_TYPE effectType = ATTACK_EFFECT_TYPE::None;
    std::vector<SkillStartEffect> startEffects;
    bool hitEffectOnTop = true;
    bool hitEffectRandomFlip = false;
    SkillScreenMask mask, mask2;

    // Only the editor reads these.
    int hitedType = 1;
    HeroHide heroHide;
    int leftModel = 0, rightModel = 0;

    bool getIsJump() const { return moveJump == 1; }
    bool getIsJumpBack() const { return moveJumpBack == 1; }
    double getJumpHeight() const { return jumpHeight > 0 ? jumpHeight : 100; }
    double getMoveSpeed() const { return moveSpeed > 0 ? moveSpeed : BattleDefine::HERO_MOVE_SPEED; }
    /// Over all actions.
    int getHitCount() const;
    /// The greatest of the actions' last hit times; 0 without a hit.
    double getLastHitTime() const;
    /// Every effect that it may show, with repeats.
    std::vector<std::string> getEffectNames() const;

    bool operator==(const SkillDisplay&) const = default;
};

/// Throws an error that begins with `source`. With `strict`, an unknown field or a key that names no action is one.
SkillDisplay readSkillDisplay(const Json& file, std::string_view source = "skill display", bool strict = false);
/// The text of the file that reads back as this display.
std::string writeSkillDisplay(const SkillDisplay& display);

/// Loads each display on first use and keeps it for the run.
class SkillDisplays : public LazyService<SkillDisplays> {
public:
    static constexpr int kDefaultId = 1;
    static constexpr std::string_view kFolder = "config/battle_skill_display";

    /// "skill_display_<id>.json".
    static std::string getFileName(int id);
    static bool exists(int id);
    /// Id 0 gives the default display. So does one that is missing or broken, which is logged once.
    Ref<const SkillDisplay> load(int id);

private:
    std::map<int, Ref<const SkillDisplay>> _loaded;
};
