#pragma once

#include "package/common/ViewPart.h"

/// What belongs to the handbook below the grid of heroes: the way to the catalogue.
class HeroHandbookPage : public ViewPart {
public:
    using ViewPart::ViewPart;
    void setUp() override;

    /// The book opens there, in front of the heroes.
    void setBookPlace(Ref<Widget> place) { _bookPlace = std::move(place); }
    void refresh();
    /// The button's tap.
    void openCatalogue();
    const Ref<Widget>& getCatalogueButton() const { return _catalogue; }

private:
    Ref<Widget> _catalogue = find("btn_catalogue"), _bookPlace;
};
