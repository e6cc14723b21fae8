#pragma once

#include "package/hero/detail/view/HeroViewPart.h"

/// The hero's gift skills: five nodes, and the ring that closes between them as they open.
class HeroGiftPage : public HeroViewPart {
public:
    using HeroViewPart::HeroViewPart;
    void setUp() override;
    void deactive() override;

private:
    void redraw() override;
    void showNode(int level);
    void showPanelEffect(bool isAnyOpen);
    void initGiftRing();
    void onClickGiftNode(int level) const;
    void onClickChangeGift() const;

    std::vector<Ref<Widget>> _nodes = getRoot()->findNumbered("wt_gift");
    Ref<Widget> _panel = find("wt_giftPanel");
    /// By segment number; empty until the page is first drawn.
    std::map<int, Ref<Widget>> _ring;
};
