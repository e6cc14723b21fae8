#pragma once

#include "package/formation/view/FormationView.h"

/// The editor of the modes that take heroes lent by friends: it lists those first.
class FormationSupportView : public FormationView {
public:
    using FormationView::FormationView;

protected:
    HeroList getHeroList() const override;
    void refreshHeroItem(Widget& item, const Ref<HeroVo>& hero) override;
};
