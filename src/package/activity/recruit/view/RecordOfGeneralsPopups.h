#pragma once

#include "package/activity/recruit/view/RecruitTargets.h"
#include "package/common/LayeredEffects.h"
#include "package/common/RequestMark.h"

/// A hero of the record of generals: the number of his pictures, and a stored battle that shows him.
struct General {
    int tid = 0, picture = 0;
    std::string_view battle;
};
/// Null for one whom the event does not know.
const General* findGeneral(int heroTid);
/// Shows him on his card, or nobody.
void showGeneral(Widget& picture, int heroTid);

std::vector<ScoreTarget> targetsOf(const SC_YUNYING_STAR_RECRUIT_INFO& info);

class ActivityRecordOfGeneralsBoxView : public RecruitTargetsView {
public:
    using RecruitTargetsView::RecruitTargetsView;

private:
    void addAllGlobalEventHandler() override;
    Look getLook() const override;
    void claim(int targetId) const override;
};

/// The player looks at the heroes whom he can wish for, and wishes for another.
class ActivityRecordOfGeneralsSelectHeroView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/activityRecordOfGeneralsSelectHeroView.ui";
    using BaseView::BaseView;
    void active(const GeneralChoiceArgs& args);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;

    void showHighlighted();
    void fillRow(Widget& row, int heroTid);
    void highlight(int heroTid);
    void choose();
    void onChosen(const SC_YUNYING_STAR_RECRUIT_SELECT_BACK& answer);

    RequestMark _choosing{*this};
    GeneralChoiceArgs _args;
    int _highlighted = 0;
    /// Whom the server was asked for.
    int _asked = 0;
};

/// The heroes of one draw.
class ActivityRecordOfGeneralsGetItemView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/activityRecordOfGeneralsGetItemView.ui";
    using BaseView::BaseView;
    void active(const std::vector<AwardedHero>& heroes);

private:
    void fillCell(Widget& cell, const AwardedHero& hero, bool isLast);

    Ref<SpineAnimationRo> _title;
    /// Until the fourth cell, and only once.
    int _cellsToPop = 4;
};
