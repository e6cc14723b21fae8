#pragma once

#include "package/hero/detail/view/HeroViewPart.h"
#include "platform/qx/Button.h"

/// The buttons around the hero, in two groups that fold away: voice, reviews, lock and sharing on the left; on the
/// right the ways to the hero's add-ons. A template has the button of its collection award instead.
class HeroButtons : public HeroViewPart {
public:
    /// The add-ons, in the order of their buttons.
    enum class AddOn { Fashion, Exclusive, ZhenFa, Treasure, SkillFashion, Reset, Destiny };

    using HeroViewPart::HeroViewPart;
    /// The pages of the list go with a template's collection award.
    void setList(std::vector<Ref<HeroVo>> list) { _list = std::move(list); }
    void setUp() override;
    void deactive() override;

    /// Something that those buttons depend on has changed.
    void refreshAddOns(std::initializer_list<AddOn> addOns);
    void refreshRedDots(std::initializer_list<AddOn> addOns);
    void refreshCollectRed();

    // For the tutorial.
    const Ref<Widget>& getStateButton() const { return _stateButton; }
    bool isShowBtn() const { return _isShowBtn; }
    void onStateButton();
    const Ref<Button>& getButton(AddOn addOn) const { return _addOns[static_cast<std::size_t>(addOn)]; }
    void open(AddOn addOn);

private:
    void redraw() override;
    void updateBaseBtnState();
    void fold();
    void refreshCatcher();
    void refreshLabel();

    /// Lays out the visible buttons.
    void updateBtnShow();
    void updateBtnStateRedDoc();
    void showAddOn(AddOn addOn);
    void showDot(AddOn addOn);

    void onShare(bool isShown);

    std::vector<Ref<HeroVo>> _list;
    bool _isShowBtn = false, _isShowBase = false;
    std::vector<Ref<Button>> _addOns, _btnPosList;
    std::set<AddOn> _dots;
    Vec2 _origin, _voicePlace;
    double _baseWidth = 0;

    Ref<Widget> _catcher = find("wt_funcBtnGroup");
    Ref<Widget> _baseGroup = find("wt_baseBtnGroup"), _baseBack = find("img_baseBtnBg");
    Ref<Widget> _moreButton = find("btn_showBaseBtn"), _voice = find("btn_voice");
    Ref<Widget> _group = find("wt_btnGroup"), _groupBack = find("img_btnBg"), _stateButton = find("btn_state");
    Ref<Widget> _collect = find("btn_collect"), _share = find("wt_share");
};
