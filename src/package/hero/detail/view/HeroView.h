#pragma once

#include "package/hero/detail/HeroDetailScreens.h"
#include "package/hero/detail/view/ShownHero.h"
#include "package/viewmaster/FullScreenBgViewMarter.h"
#include "platform/qx/Button.h"

class HeroButtons;
class HeroGearSlots;
class HeroLevelPage;
class HeroStarPage;
class HeroViewPart;
class SpineAnimationRo;
struct HeroIdList;
struct PeachSwornPreview;

/// The screen of one hero, with arrows to the next one in the opener's list. It also shows templates, and for the sworn
/// hall what a hero is or would be in the peach garden. The pages in its lower half, the slots around the hero and the
/// buttons are parts of their own, which redraw with the screen.
class HeroView : public FullScreenBgViewMarter {
public:
    static constexpr auto UI_FILENAME = "ui/hero.ui";
    using FullScreenBgViewMarter::FullScreenBgViewMarter;
    void active(const HeroViewArgs& args);

    /// The gift tab's tap.
    void onChooseGift();
    void onUpdateHero(const HeroIdList& changed);

private:
    enum class Page { Level, Star, Talent, HolyEquip, Gift };
    static constexpr int kPages = 5;
    /// The star tab may be there only to tell what it waits for.
    enum class StarTab { Hidden, Locked, Open };

    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;
    void openEffectEnd() override { checkGuide(); }

    void refreshPanel();
    ShownHero getShownHero() const;
    void refreshModeWidgets();
    void refreshHeader();
    void refreshBust();
    void refreshHeroStarEffect();
    void updateSwornInfo();
    void onPreviewFight(const PeachSwornPreview& preview);
    void onClose();

    // Paging.
    bool isShownEntry(const Ref<HeroVo>& entry) const;
    void refreshArrows();
    void calHeroIndex();
    void turnPage(int by);
    void onHeroesDeleted(const HeroIdList& deleted);

    // The tabs: HeroViewTabs.cpp.
    void bindTabs();
    void refreshTabs();
    StarTab getStarTab() const;
    void refreshPanelBottom();
    void updateSelect();
    void refreshPanelBottomTabRedDot();
    void refreshTalentRedDot();
    void choosePage(Page page);
    void onChooseUpStar();
    void onChooseTalent();
    void openViceHeroView();
    const Ref<Button>& tab(Page page) const { return _tabs[static_cast<std::size_t>(page)]; }

    // The tutorial: HeroViewGuide.cpp.
    void checkGuide();
    void guideHeroGrowup();
    void guideEquipment();
    void guideToBeStronger();
    void guideUnfoldBtn();
    /// The last step of a guide, which does what a tap on the widget does.
    template <class Tap>
    void guideTo(const Ref<Widget>& target, Tap tap);

    HeroId _id;
    int _tid = 0, _star = 0;
    std::vector<Ref<HeroVo>> _list;
    /// From 1; 0 while the shown hero is not in the list.
    int _heroIndex = 0;
    HeroViewArgs _args;
    ShownHero _shown;
    Page _page = Page::Level;
    StarTab _starTab = StarTab::Hidden;
    bool _isInitHero = false, _hasTalentDot = false;
    int _heroVoiceId = 0;
    Ref<SpineAnimationRo> _starEffect;
    CAMP _starEffectCamp{};

    std::array<Ref<Button>, kPages> _tabs;
    Ref<Button> _viceTab = find<Button>("btn_viceHero");
    std::array<Ref<HeroViewPart>, kPages> _pages;
    Ref<HeroLevelPage> _levelPage;
    Ref<HeroStarPage> _starPage;
    Ref<HeroGearSlots> _gear;
    Ref<HeroButtons> _buttons;
};
