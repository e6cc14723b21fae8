#pragma once

#include "package/artifact/model/vo/ArtifactVo.h"
#include "package/common/CostSlot.h"
#include "package/common/ViewPart.h"

/// One line of an artifact's development, with its cost and whatever bars the next step.
class ArtifactGrowthPage : public ViewPart {
public:
    using ViewPart::ViewPart;
    void setUp() override;
    void show(const Ref<ArtifactVo>& artifact);

protected:
    virtual void redraw(ArtifactRules::Barrier barrier) = 0;
    virtual ArtifactRules::Barrier getBarrier() const = 0;
    const ArtifactVo& artifact() const { return *_artifact; }
    const ArtifactCfg& cfg() const { return _artifact->getCfg(); }

    /// Leads to the sworn hall, whose level is wanting.
    void showHallLimit(int hallLevel);
    void showLimit(const std::string& text, void (*go)());

    Ref<CostSlot> _cost = createCost(find("wt_cost"));

private:
    static Ref<CostSlot> createCost(const Ref<Widget>& row);

    Ref<ArtifactVo> _artifact;
};

/// Attempts that fill a lucky bar: one for each press, or one a second until a level is gained.
class ArtifactLevelPage : public ArtifactGrowthPage {
public:
    using ArtifactGrowthPage::ArtifactGrowthPage;
    void setUp() override;
    /// False when a material is wanting; the player is then led to it.
    bool attempt() const;
    /// Whether one attempt follows another.
    void setRunning(bool isRunning);

private:
    void redraw(ArtifactRules::Barrier barrier) override;
    ArtifactRules::Barrier getBarrier() const override;
};

class ArtifactSkillPage : public ArtifactGrowthPage {
public:
    using ArtifactGrowthPage::ArtifactGrowthPage;
    void setUp() override;

private:
    void redraw(ArtifactRules::Barrier barrier) override;
    ArtifactRules::Barrier getBarrier() const override;
};

class ArtifactRefinePage : public ArtifactGrowthPage {
public:
    using ArtifactGrowthPage::ArtifactGrowthPage;
    void setUp() override;

private:
    void redraw(ArtifactRules::Barrier barrier) override;
    ArtifactRules::Barrier getBarrier() const override;
    void showGains() const;
};
