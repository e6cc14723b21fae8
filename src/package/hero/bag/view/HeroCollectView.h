#pragma once

#include "package/hero/bag/HeroBagScreens.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/viewmaster/FullScreenBgViewMarter.h"

/// The card of a hero of the handbook: his story, and the award for having owned him.
class HeroCollectView : public FullScreenBgViewMarter {
public:
    static constexpr auto UI_FILENAME = "ui/hero_collect.ui";
    using FullScreenBgViewMarter::FullScreenBgViewMarter;
    void active(const HeroCollectArgs& args);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;

    void refreshPanel();
    void refreshAwardState();
    void claim();
    /// To the next or the previous hero of the list, round and round.
    void turnPage(int by);

    Ref<HeroVo> _heroVo;
    HeroList _list;
    Ref<Widget> _award = find("wt_award");
};
