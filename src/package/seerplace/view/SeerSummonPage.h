#pragma once

#include "package/common/CostSlot.h"
#include "package/common/ViewPart.h"
#include "platform/qx/Fwd.h"

class SpineAnimationRo;

/// Four cards, of which one is summoned from.
class SeerSummonPage : public ViewPart {
public:
    using ViewPart::ViewPart;
    void setUp() override;
    /// The screen opens, with no card chosen.
    void reset();
    void show();
    void clear();

    /// From when a card begins to glow until its request goes out.
    bool isSummoning() const { return _isSummoning; }
    /// The player asks for it where he sees what the last summon gave.
    void summonOnceMore();
    void endOneMore() { _isOneMore = false; }

private:
    void choose(int card);
    void raise(int card, bool isChosen);
    void showButton();
    /// False when something keeps it from being sent.
    bool summon(bool isAnimated);
    void send();
    void greet();

    std::vector<Ref<Widget>> _cards = getRoot()->findNumbered("wt_cardType");
    std::vector<Vec2> _places;
    Ref<CostSlot> _price;
    Ref<SpineAnimationRo> _seer, _burst;

    /// Cards count from 1; 0 is none.
    int _chosen = 0, _lastSummoned = 0;
    bool _isSummoning = false;
    /// The cards wait for the award of such a summon, over the closing of the screen too.
    bool _isOneMore = false;
};
