#pragma once

#include "package/hero/model/vo/HeroVo.h"

/// A hero as he would be in a seat of the peach garden: his own growth, with what his leader's gear lends him. Weak
/// pieces are not lent.
class SwornPreviewHeroVo : public HeroVo {
public:
    SwornPreviewHeroVo(const HeroVo& hero, const HeroVo& leader, int position);

private:
    void lendRunes(const HeroVo& leader);
    void lendTalents(const HeroVo& leader, int position);
    void lendEquipment(const HeroVo& leader);
    void lendVices(const HeroVo& leader);
    void lendStones(const HeroVo& leader);
    void lendFlag(const HeroVo& leader);
};
