#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/GameTypes.h"
#include "package/swornhall/model/SwornHallDefine.h"

class SwornHallModel;
struct SC_GET_SWORN_HERO_FIGHT;
struct SC_PEACH_SWORN_INFO;
struct SC_SCIENCE_SKILL_PANEL;
struct SC_SWORN_INFO;
struct SC_UPDATE_PEACH_SWRON_INFO;
struct SC_UPDATE_SCIENCE_SKILL;
struct SC_UPDATE_SWORN_INFO;
struct SC_UPDATE_SWORN_LV;

/// A seat of the peach garden: its leader, the hero, and the position.
struct PeachSeat {
    HeroId leaderId, heroId;
    int pos = 0;
};

/// The entry point of the sworn hall.
class SwornHallController : public Controller<SwornHallController, SwornHallModel> {
public:
    void openSwornView(SwornHallPage page = SwornHallPage::Sowrn, const PeachSeat& seat = {});
    /// The hero as it would be in that seat, with what its leader's gear lends it. Null unless the player has both.
    Ref<HeroVo> createSwornPreviewHero(const PeachSeat& seat) const;

    /// The science skills, or a toast that says what they need.
    void openSwornSkillUpgrade();
    bool isScienceOpen() const;

    /// Whether the next step of the hall's level can be paid.
    bool checkRedDot() const;
    bool checkScienceUpgrade() const;

    // Seats.
    void reqSetSwornHero(int seat, const HeroId& heroId);
    void reqRemoveSwornHero(int seat, const HeroId& heroId);
    void reqCleanSwornCD(int seat);
    void reqUnlockSeat(int seat);

    // The hall's level: a step of experience, the level itself, and the highest that can be reached now.
    void reqUpgradeSwornlv();
    void reqBreakSwornLv();
    void reqBreakMaxLv();

    // The peach garden.
    void reqPeachSwron(PeachSwornType type, const PeachSeat& seat);
    /// The answer is `PeachSwornPreviewInfo`.
    void reqSwornHeroFight(const PeachSeat& seat);
    void reqRefreshGem(const HeroId& heroId, int slot);
    void reqSaveGem(const HeroId& heroId, int slot);
    void reqRefreshRune(const HeroId& heroId, int slot);
    void reqSaveRune(const HeroId& heroId, int slot);
    /// Recasts a talent of a hero in the peach garden.
    void refreshTalent(const HeroId& heroId, int slot, int talentId);

    // Science skills.
    void reqUpdateSkill(JOB type);
    /// The answer is `UpdateResetSkill`.
    void reqResetSkillPreview(JOB type);
    void reqResetSkill(JOB type);

private:
    void addAllGlobalEventHandler() override;
    void registerSocketHandler() override;
    void onSCSwornInfo(const SC_SWORN_INFO& packet);
    void onSCPeachSwornInfo(const SC_PEACH_SWORN_INFO& packet);
    void onSCUpdateSwornInfo(const SC_UPDATE_SWORN_INFO& packet);
    void onSCUpdateSwornLv(const SC_UPDATE_SWORN_LV& packet);
    void onSCUpdatePeachSwronInfo(const SC_UPDATE_PEACH_SWRON_INFO& packet);
    void onSCGetSwornHeroFight(const SC_GET_SWORN_HERO_FIGHT& packet);
    void onSCScienceSkillPanel(const SC_SCIENCE_SKILL_PANEL& packet);
    void onSCUpdateScienceSkill(const SC_UPDATE_SCIENCE_SKILL& packet);
};
