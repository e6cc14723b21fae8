#pragma once

#include "package/common/DropDown.h"
#include "package/kingInfo/view/KingProfileView.h"

/// The player's own profile, where the home is chosen, and from where looks, name and settings are changed.
class KingInfoView : public KingProfileView {
public:
    static constexpr auto UI_FILENAME = "ui/kinginfo.ui";
    using KingProfileView::KingProfileView;
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void refreshPerson();
    void refreshTitleRed();
    void refreshHome();
    void checkGuide();

    void openProvinceList();
    void openCityList();
    void moveTo(int province, int city);

    Ref<DropDown> _provinces = DropDown::create(find("wt_provinceList")),
                  _cities = DropDown::create(find("wt_cityList"));
};
