#pragma once

#include "base/Callback.h"
#include "core/mvc/BaseController.h"
#include "package/common/GameTypes.h"
#include "package/common/RequestMark.h"

enum class HeroBackKind;
enum class SacrificeKind;
struct SC_SACRIFICE_HERO_SHOW;

/// Giving heroes up: sacrifice, displacement, resolving and star back.
class HeroRecycleController : public Controller<HeroRecycleController> {
public:
    // `oneKey` takes all eligible heroes in place of the listed ones.
    void CSSacrificeHeroShow(SacrificeKind kind, bool oneKey, const std::vector<HeroId>& heroIds = {});
    void CSSacrificeHero(bool oneKey, const std::vector<HeroId>& heroIds = {});
    void CSSacrificeMaterialShow(int chipTid, Amount num);
    void CSSacrificeMaterial(int chipTid, Amount num);
    void CSHeroDisplace(const HeroId& heroId, const std::vector<HeroId>& materials);
    void CSHeroResolve(const HeroId& heroId);
    void CSHeroBackPreview(HeroBackKind kind, const HeroId& heroId);
    void CSHeroBack(HeroBackKind kind, const HeroId& heroId);

private:
    void registerSocketHandler() override;
    void onSCSacrificeHeroShow(const SC_SACRIFICE_HERO_SHOW& packet);
    /// Sends once the sacrifice screen has played its animation, unless the player skips that.
    void sacrifice(const Callback<>& send);

    /// Of a sacrifice of these heroes.
    RequestAbout<std::vector<HeroId>> _preview;
};
