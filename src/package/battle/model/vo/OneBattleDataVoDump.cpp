/*
 * Writes a fight out as text for developers: a header, the units of both sides by place, then each
 * attack with its hits, grouped by round. It only reads the record, so it can be called at any
 * point of playback; starting hit points are shown, not the current ones. `printBattleLog` puts
 * the text in a file.
 */
#include "base/Log.h"
#include "base/Ranges.h"
#include "base/Text.h"
#include "core/utils/TimeUtil.h"
#include "package/battle/model/vo/AttackVo.h"
#include "package/battle/model/vo/HeroBattleVo.h"
#include "package/battle/model/vo/OneBattleDataVo.h"
#include "platform/device/FileUtils.h"

namespace {

// A log may name a unit that the record does not hold; it gets a fixed text in place of a name.
std::string nameOf(const Ref<HeroBattleVo>& unit) {
    return unit ? unit->getHeroNameHasSide() : "找不到英雄";
}

std::string describeUnits(const OneBattleDataVo::Units& units) {
    std::string text;
    for (const auto& unit : sortedBy(units, &HeroBattleVo::getPos))
        text += fmt::format(" 位置：{},  id:{}, 英雄名:{},  tid:{},  star:{},  lev:{},  hp:{},  maxhp:{}\n",
                            unit->getPos(), unit->getId(), nameOf(unit), unit->getTid(), unit->getStar(),
                            unit->getLev(), unit->getStartHp(), unit->getHpMax());
    return text;
}

std::string describeHurt(const HurtVo& hurt, const Ref<HeroBattleVo>& updated) {
    // Indexed by the number of the `HURT_UPDATE_TYPE`, so the order here must follow that enum.
    constexpr std::array<std::string_view, 3> kUpdateNames{"不更新", "目标", "发起者"};
    const std::string_view label = hurt.getTraits().label;
    std::string value = toText(hurt.getValue()), params;
    if (hurt.getIsAddBuff() || hurt.getIsDelBuff()) value += '(' + hurt.getBuffName() + ')';
    // Each parameter brings its own leading comma: 3 and 5 print as ",3,5".
    for (const int param : hurt.getParams()) params += ',' + toText(param);
    return fmt::format(" 目标英雄:{},  类型:{},  值:{},  hp:{},  id:{},   目标id:{},  更新类型:{},  动态参数：{}\n",
                       nameOf(updated), label.empty() ? "无定义" : label, value, hurt.getResultHp(), hurt.getHurtedId(),
                       hurt.getUpdateId(), atOr(kUpdateNames, static_cast<int>(hurt.getUpdateType())),
                       params.empty() ? "无" : params);
}

}  // namespace

std::string OneBattleDataVo::describeBattleLog() const {
    const VideoSides sides = getSidesHeros({.beauties = true});
    std::string text = fmt::format("战斗id：{}\n战斗开始时间：{}\n打印时间：{}\n服务器战斗时长：{}\n\n", getId(),
                                   TimeUtil::getTimeStrYMDHMS(getStartTime()), TimeUtil::getTimeStrYMDHMS(serverTime()),
                                   _header.totalSeconds);
    text += "左边英雄数据：\n" + describeUnits(sides.left) + "右边英雄数据：\n" + describeUnits(sides.right);
    text += "\n\n战斗开始：\n\n\n";

    // Empty at first, so the first attack opens a section whatever its round is.
    std::optional<int> round;
    int cast = 0;
    for (const Ref<AttackVo>& attack : _attacks) {
        // The exchange stores the new round and returns the old one. Attacks in rounds 1, 1 and 2
        // are therefore numbered as casts 1, 2 and 1, with a ruler before the first and the third.
        if (std::exchange(round, attack->getRound()) != attack->getRound()) {
            text += '\n' + std::string(74, '=') + '\n';
            cast = 0;
        }
        text += fmt::format("第{}回合, 第{}次施法,技能id:{}\n施法者id:{},   施法者名：{}\n 以下是伤害列表数据：\n",
                            *round, ++cast, attack->getSkillId(), attack->getAttackId(), nameOf(attack->getAttacker()));
        // Uses the full list rather than `takeRemainingHurts`, which would take the hits away from
        // playback.
        for (const HurtVo& hurt : attack->getHurtList()) text += describeHurt(hurt, getHeroVo(hurt.getUpdateId()));
        text += '\n';
    }
    return text;
}

void OneBattleDataVo::printBattleLog() const {
    std::string name = getId().value;
    // Keeps only ASCII letters and digits, so no path separator gets into the file name: "12_34-a"
    // becomes "1234a.txt".
    std::erase_if(name, [](char c) { return !isAsciiAlnum(c); });
    name += ".txt";
    if (!writeFile(std::filesystem::current_path() / name, describeBattleLog())) logError("can't open file:{}", name);
}
