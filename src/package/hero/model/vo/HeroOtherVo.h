#pragma once

#include "package/hero/HeroRecords.h"
#include "package/hero/model/vo/HeroVo.h"

/// Another player's hero. It carries its runes and holy equipment itself, and the server has computed its fight power.
class HeroOtherVo : public HeroVo {
public:
    void parseServerData(const ServerOtherHero& hero);

    Amount getFight() const override { return _fight; }
    bool getIsSelfHero() const override { return false; }
    std::optional<int> getTwoImage() const override { return _twoImage; }
    std::optional<HeroRuneInfo> getRuneInfoByPos(int position) const override;
    std::optional<HeroHolyEquipInfo> getHolyEquipInfoByPos(int position) const override;
    Ref<ItemVo> getHolyEquipVoByPos(int position) const override;
    bool isGiftSkillOpen(int slot) const override;

private:
    Amount _fight = 0;
    std::optional<int> _twoImage;
    std::array<std::optional<HeroRuneInfo>, 2> _runeInfos;
    std::array<std::optional<HeroHolyEquipInfo>, 4> _holyEquipInfos;
};

/// Those that this client knows.
HeroList makeHeroes(const std::vector<ServerOtherHero>& records);
