#include "package/swornhall/model/SwornHallModel.h"

#include "core/NotBuilt.h"

int SwornHallModel::getSwornHallLv() const {
    return notBuilt<int>("swornhall");
}

int SwornHallModel::getDisplayLv() const {
    return notBuilt<int>("swornhall");
}

int SwornHallModel::getHeroShowLv(int) const {
    return notBuilt<int>("swornhall");
}

bool SwornHallModel::isInSwornList(const HeroId&) const {
    return notBuilt<bool>("swornhall");
}

bool SwornHallModel::isPeachSwornHero(const HeroId&) const {
    return notBuilt<bool>("swornhall");
}

HeroId SwornHallModel::getSwornLeadHeroId(const HeroId&) const {
    return notBuilt<HeroId>("swornhall");
}

Ref<HeroRuneVo> SwornHallModel::getRuneInfo(const HeroId&, int) const {
    return notBuilt<Ref<HeroRuneVo>>("swornhall");
}

Ref<HeroRuneVo> SwornHallModel::getRuneInfoByLeaderId(const HeroId&, int, int) const {
    return notBuilt<Ref<HeroRuneVo>>("swornhall");
}

int SwornHallModel::getGemResetInfo(const HeroId&, int, int) const {
    return notBuilt<int>("swornhall");
}

AttrMap SwornHallModel::getSwornAttr() const {
    return notBuilt<AttrMap>("swornhall");
}

AttrMap SwornHallModel::getSwornBreakAttr() const {
    return notBuilt<AttrMap>("swornhall");
}

AttrMap SwornHallModel::getScienceAttr(JOB) const {
    return notBuilt<AttrMap>("swornhall");
}

Ref<GuildSkillVo> SwornHallModel::getSkillVo(JOB) const {
    return notBuilt<Ref<GuildSkillVo>>("swornhall");
}

int SwornHallModel::getLeaderIndex(const HeroId&) const {
    return notBuilt<int>("swornhall");
}

std::map<int, Ref<PeachSwornVo>> SwornHallModel::getPeachInfoByPos(const HeroId&) const {
    return notBuilt<std::map<int, Ref<PeachSwornVo>>>("swornhall");
}

bool SwornHallModel::isSowrnHallUpgradeCost(int) const {
    return notBuilt<bool>("swornhall");
}
