#pragma once

#include "core/renderobject/SpineAnimationSetRo.h"
#include "package/common/RequestMark.h"
#include "package/shop/elf/model/ElfVo.h"
#include "package/viewmaster/FullScreenBgViewMarter.h"

/// Six offers, each sold once. The player has others brought in: now and then for free, and else for diamonds.
class ElfShopView : public FullScreenBgViewMarter {
public:
    static constexpr auto UI_FILENAME = "ui/elf_shop.ui";
    using FullScreenBgViewMarter::FullScreenBgViewMarter;
    void active();

private:
    std::string getPanelBg() const override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;

    void welcome();
    void slideIn();
    void checkGuide();
    void updateInfo();
    /// With a flip if the player has asked for other goods.
    void refreshItems();
    void refreshItem(int place);
    void askToBuy(const ElfVo& item);
    void buy(const ElfVo& item);
    void refresh();

    Ref<Widget> _panel = find("wt_panel"), _refreshButton = find("btn_refresh");
    Vec2 _panelPlace = _panel->getPosition();
    Ref<SpineAnimationSetRo> _elf;
    std::vector<Ref<Widget>> _slots = findNumbered("wt_slot");
    RequestMark _buying{*this}, _refreshing{*this};
    /// The next goods come with a flip of the cards; one is under way.
    bool _flips = false, _isFlipping = false;
};
