#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/GameTypes.h"

class HeroDetailModel;
enum class CommentVote;
struct HeroEquipChoice;
struct HeroSelectViewArgs;

/// The hero screen and all that develops one hero there. The screens check costs and choices; the requests send what
/// they are given.
class HeroDetailController : public Controller<HeroDetailController, HeroDetailModel> {
public:
    /// Turns the open hero screen to its gift-skill page.
    void chooseGiftInHeroView();
    /// Lets the open hero screen redraw a changed hero; false when the screen is not open.
    bool updateOpenHeroView(const std::vector<HeroId>& changedIds);
    /// The hero screen is open, and the skill-skin screen does not cover it.
    bool isHeroViewShowingFight() const;
    void openTalentListView();
    void openSelectHeroView(const HeroSelectViewArgs& args);
    void openExclusiviePreview(const Ref<HeroVo>& hero, int pos);

    void CSHeroLvlUpgrade(const HeroId& heroId, int levels);
    void CSHeroStepUpgrade(const HeroId& heroId);
    void CSHeroStarUpgrade(const HeroId& heroId, const std::vector<HeroId>& fixed, const std::vector<HeroId>& other);
    void CSHeroTalentActive(const HeroId& heroId, int pos, int talentId);
    void CSHeroTalentUpgrade(const HeroId& heroId, int pos, int talentId);
    void CSHeroTalentForget(const HeroId& heroId, int pos, int talentId);
    void reqChooseHeroGift(const HeroId& heroId, int giftLevel, int skillId);
    void reqHeroDestinyUpgrade(const HeroId& heroId);

    void CSSetHeroEquip(const HeroId& heroId, const std::vector<HeroEquipChoice>& entries);
    void CSUnsetHeroEquip(const HeroId& heroId, const std::vector<int>& positions);
    void reqUpdgradeExclusiveEquip(const HeroId& heroId, int pos, const HeroId& material = {});
    void reqResetExclusiveEquips(const HeroId& heroId, int pos);

    void CSGetHeroAttr(const HeroId& heroId);
    void CSGetHeroComment(int tid, int star, int level);
    void CSLikeHero(int tid);
    void CSSupportComment(int tid, std::int64_t commentId, CommentVote vote);
    void CSHeroComment(int tid, const std::string& content);

private:
    void addAllGlobalEventHandler() override;
    void registerSocketHandler() override;
};
