/*
 * Maps each kind of hit to its reactions and to the look of its floating number. The rows are
 * filled by position, so they depend on the member order of HurtTraits, and values left off the
 * end stay zero or empty. The argument's type picks this getTraits over the one for battles.
 */
#include "base/Ranges.h"
#include "package/battle/model/BattleTraits.h"

namespace {

using enum HURT_TYPE;
using enum HurtTraits::Flag;

// Shared by Normal, Crit and Fix, so a change here reaches all three.
constexpr unsigned kStrike = HurtAction | KnockBack | FlyTarget | FloatingNumber;
constexpr unsigned kHealing = AddsHp | FloatingNumber;

// Without FloatingNumber a row may still name a font, as AddBuff does.
constexpr HurtTraits kTraits[] = {
    {Normal, "普通伤害", kStrike, 1, "num4.fnt", "-"},
    {Flash, "闪避", FlyTarget | FloatingNumber, 3, "num4.fnt", "s"},
    {Crit, "暴击", kStrike, 2, "num7.fnt", "b"},
    {Recover, "生命恢复", kHealing, 1, "num2.fnt", "+"},
    {Fix, "真实伤害", kStrike, 3, "num4.fnt", "-"},
    {AddBuff, "添加BUFF", 0, 1, "num7.fnt"},
    {DelBuff, "删除BUFF", 0, 1, "num7.fnt"},
    {Drains, "吸血", kHealing, 1, "num2.fnt", "+"},
    {Cure, "生命恢复", kHealing, 1, "num2.fnt", "+"},
    {Shield, "格挡", KnockBack | FlyTarget | FloatingNumber, 3, "num25.fnt", "d"},
    {Devour, "法术吞噬", FloatingNumber, 4, "num24.fnt", "-"},
    {Blood, "流血", FloatingNumber, 4, "num24.fnt", "-"},
    {Guard, "守护", FloatingNumber, 1, "num25.fnt", "-"},
    {Venom, "中毒", FloatingNumber, 4, "num24.fnt", "-"},
    {Wards, "结界", HurtAction | KnockBack | FloatingNumber, 4, "num4.fnt", "-"},
    {Relive, "复活", KnockBack | FloatingNumber, 2, "num2.fnt", "+"},
    {Counter, "反击", KnockBack | FloatingNumber, 1, "num24.fnt", "-"},
    {Firing, "灼烧", FloatingNumber, 4, "num24.fnt", "-"},
    {Alternate, "替补上阵"},
    {Evil, "诅咒", FloatingNumber, 4, "num24.fnt", "-"},
    {ShowSkillName, "", KnockBack},
    {GodFire, "神火", KnockBack | FloatingNumber, 4, "num24.fnt", "-"},
    {ShieldBj, "爆击格档", KnockBack},
    {CureBj, "生命恢复爆击", kHealing, 1, "num2.fnt", "b"},
    {Talk, "", KnockBack},
};

}  // namespace

const HurtTraits& BattleDefine::getTraits(HURT_TYPE type) {
    // An unlisted hit still shows a plain number in style 1, without a glyph, and causes no action
    // or knock-back.
    static constexpr HurtTraits kUnknown{.flags = FloatingNumber, .flyType = 1, .fnt = "num4.fnt"};
    const HurtTraits* traits = findBy(kTraits, &HurtTraits::type, type);
    return traits ? *traits : kUnknown;
}
