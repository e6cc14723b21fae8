/*
 * Adds the buttons, the offers and the tutorial to the card reveal of its base. The base calls the
 * hooks as cards land, turn and get their pages, and the overrides turn these calls into a count
 * and visible buttons.
 */
#pragma once

#include "package/recruit/view/HeroRevealView.h"
#include "platform/qx/RichLabel.h"

/// The result of a draw. Once every card is turned it offers the same draw again, whose result it shows in place.
class RecruitAwardView : public HeroRevealView {
public:
    static constexpr auto UI_FILENAME = "ui/recruitAwardView.ui";
    using HeroRevealView::HeroRevealView;
    void active(const RecruitAwardArgs& args);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;

    void onTap(Card& card) override;
    void onLanded() override;
    void onTurned() override;
    void onNewHeroShown() override;
    void onNewHeroClosed() override;

    void showResult(const RecruitAwardArgs& result);
    void skipSingle();
    void showSkippedHero();
    void showSkippedSkills();
    void finishSkipped();
    void skipTen();
    void finish();
    void drawAgain();

    enum class Offer { TurnAll, DrawAgain };
    void showCorner(Offer offer);
    void hideCorner();
    void showPageButtons();
    void updateRecruitItemCount();
    void addNotices(const RecruitedHero& hero) const;

    void checkGuideStep();
    void checkGuide();

    Ref<Widget> _back = find("btnBack");
    Ref<Widget> _corner = find("wt_bottomRight");
    Ref<Widget> _turnAll = find("btn_quick");
    Ref<Widget> _again = find("wt_again");
    Ref<Widget> _pageButtons = find("wt_pageButtons");

    RecruitDefine::RecruitType _type{};
    // Finished turns, not begun ones; the skip paths set it outright.
    int _turnedCount = 0;
    // _canDrawAgain waits until the whole deal is open. _canTurn holds back only a single card,
    // until it has landed. _skips is read once per opening.
    bool _canDrawAgain = false, _canTurn = false, _skips = false;
};
