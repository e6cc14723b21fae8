#pragma once

#include "package/common/Figures.h"
#include "package/viewmaster/FullScreenBgViewMarter.h"

/// The temple with its six seats, each showing its boss or the player who holds it.
class StarRiverInfoView : public FullScreenBgViewMarter {
public:
    static constexpr auto UI_FILENAME = "ui/starRiverTemple.ui";
    using FullScreenBgViewMarter::FullScreenBgViewMarter;
    void active();

private:
    static constexpr int kSeatCount = 6;

    struct ShownFigure {
        std::optional<std::string> resource;
        HeroFigure figure;
    };

    std::string getPanelBg() const override { return "png/primus/primus_bigbg_1.png"; }
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;
    void showSeats(Color freeColor);
    void showFigure(int bossId, Widget& stand);

    std::array<ShownFigure, kSeatCount> _figures;
};
