#pragma once

#include "core/mvc/BaseView.h"
#include "package/recruit/RecruitScreens.h"

/// Cells in rows, centred as one block, so that a short last row begins at the block's left edge.
struct CellBlock {
    int perRow = 1;
    double columnStep = 0, rowStep = 0;
};
/// Puts copies of the template of that name into its area, in place of earlier ones.
std::vector<Ref<Widget>> fillBlock(const Widget& area, std::string_view cell, int count, const CellBlock& block);

/// The base of the screens that present granted heroes. It fills a hero's card or page, and shares the hero on chat
/// from the panel "ui/heroShare.ui", which the layout includes.
class HeroPageView : public BaseView {
public:
    using BaseView::BaseView;

protected:
    void bindFrameEvents() override;

    /// Of the owned hero, or else of the template.
    static int getStarOf(const RecruitedHero& hero);
    /// Fills those widgets of "ui/heroCard.ui" that the page has.
    static void showHero(const Widget& page, const RecruitedHero& hero);
    static void showSkills(const Widget& area, int heroTid);
    /// The page is about this hero now: it speaks, and the share buttons send it.
    void introduce(const RecruitedHero& hero);
    const RecruitedHero& getShownHero() const { return _shownHero; }

    /// The chat strip of the main screen gives way to such a screen.
    static void hideMainChat();
    static void restoreMainChat();

private:
    RecruitedHero _shownHero;
};
