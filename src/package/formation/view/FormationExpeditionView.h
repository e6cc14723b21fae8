#pragma once

#include "package/formation/view/FormationSupportView.h"

/// The editor of the modes whose heroes carry their hit points from fight to fight, and where a lent hero helps once.
class FormationExpeditionView : public FormationSupportView {
public:
    using FormationSupportView::FormationSupportView;

protected:
    HeroList getHeroList() const override;
    void refreshHeroItem(Widget& item, const Ref<HeroVo>& hero) override;
    void onHeroItemClick(const Ref<HeroVo>& hero) override;
};
