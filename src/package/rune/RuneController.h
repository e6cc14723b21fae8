/*
 * Offers the calls by which other code opens rune screens and sends rune requests. The open
 * methods show a view at once, while the requests return nothing and have their effect when the
 * server answers.
 */
#pragma once

#include "core/mvc/BaseController.h"
#include "package/bag/BagDefine.h"
#include "package/common/GameTypes.h"

class RuneModel;
struct RuneSelectArgs;

enum class RuneTipsButtons { None, InBag, Worn };

struct RuneTipsArgs {
    ItemId id;
    /// The wearer.
    Ref<HeroVo> vo;
    // Without a choice by the caller, the tips get no buttons.
    RuneTipsButtons btnType = RuneTipsButtons::None;
    /// For a rune that is in none of the player's bags.
    Ref<ItemVo> runeVo;
    bool isSwornPreview = false;
    int slot = 0;
    bool showUseHeroName = false;
};

/// The entry point of runes.
class RuneController : public Controller<RuneController, RuneModel> {
public:
    void openRuneTips(const RuneTipsArgs& args);
    // Slots count from 1.
    void openRuneChangeView(const HeroId& heroId, int slot);
    void openRuneDiffTipView(const Ref<ItemVo>& rune);
    void openRuneFuseItemTipsView(const Ref<ItemVo>& item, bool showUseButton);
    void openRuneFuseView(const Ref<ItemVo>& fusionItem);
    void openRuneFuseSelectView(const RuneSelectArgs& args);
    // Leave out the wearer for a rune in the bag.
    void openRuneRefineView(const Ref<ItemVo>& rune, const Ref<HeroVo>& wearer = {});
    void openRuneRefineSelectView(const RuneSelectArgs& args);

    // A rune in the bag has no hero.
    void CSSetHeroRune(const HeroId& heroId, int pos, const ItemId& itemId);
    void CSUnsetHeroRune(const HeroId& heroId, int pos);
    // The answer opens the reset view, which is why there is no open method for it.
    void CSGetRuneRecastInfo(BAG_TYPE bagType, const ItemId& itemId, const HeroId& heroId);
    void CSRuneRecast(BAG_TYPE bagType, const ItemId& itemId, const HeroId& heroId);
    void CSSaveRuneRecastInfo(BAG_TYPE bagType, const ItemId& itemId, const HeroId& heroId);
    void CSRuneDecompose(const ItemId& itemId);
    void reqRunePlus(BAG_TYPE bagType, const ItemId& itemId, const HeroId& heroId);
    // The last id is that of the scroll whose skills the rune takes over.
    void reqRuneFuse(const HeroId& heroId, const ItemId& runeId, const ItemId& fusionItemId);

private:
    void registerSocketHandler() override;
};
