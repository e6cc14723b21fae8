#pragma once

#include "package/formation/view/FormationExpeditionView.h"

/// The editor of the modes that set conditions on camps and jobs. It filters by either, and its fill tries to meet
/// them.
class FormationFilterView : public FormationExpeditionView {
public:
    using FormationExpeditionView::FormationExpeditionView;
    void active(const FormationArgs& args);

private:
    enum class Category { Camp, Job };

    void bindAllEvents() override;
    /// It follows no event while it is open.
    void addAllGlobalEventHandler() override {}
    void initFilter() override;
    void refreshPanel() override;
    HeroList getHeroList() const override;
    void refreshBottomBtnState() override;
    void handleOneKeyBtnClick() override;
    void updateCondition() override;
    bool checkFightConditions() override;

    bool isJourney() const { return _args.type == Formation_Tab_Type::JZFight; }
    /// The first condition admits one camp or job only, so the category is fixed.
    bool checkJzFightState() const { return _args.conditionData && _args.conditionData->isExclusive(); }
    void chooseCategory(Category category);
    void onClickJob(JOB job);
    Ref<Widget> getJobButton(JOB job) const;
    HeroList getCountedHeroes();
    /// The second condition counts only on the journey.
    std::optional<FormationCondition> findBrokenCondition();

    Category _curCategory = Category::Camp;
    JOB _chooseJob = JOB::None;
    int _selectMaxNum = FormationDefine::kFieldSize;

    Ref<Widget> _categoryPanel = find("wt_category"), _jobButtons = find("wt_property2");
};
