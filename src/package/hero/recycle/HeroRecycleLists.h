#pragma once

#include "package/hero/model/vo/HeroVo.h"

/// The heroes that each way of recycling takes, as its screen lists them.
namespace HeroRecycleLists {

HeroList getToResolve();
HeroList getToDisplace(CAMP camp);
/// Whom a displacement of that hero consumes.
HeroList getFodderFor(const HeroVo& mainHero);
HeroList getToStarBack();
HeroList getToSacrifice(CAMP camp);
/// The same heroes, without those that the player would miss or that have a tie.
HeroList getCheapOnes(const HeroList& heroes);
/// Whether the server would find anybody to sacrifice by itself.
bool hasAnyForOneKey();

}  // namespace HeroRecycleLists
