#pragma once

#include "package/kingInfo/view/KingProfileView.h"

/// The player's own profile, where the home is chosen, and from where looks, name and settings are changed.
class KingInfoView : public KingProfileView {
public:
    static constexpr auto UI_FILENAME = "ui/kinginfo.ui";
    using KingProfileView::KingProfileView;
    void active();

private:
    struct Place {
        std::string name;
        int province = 0, city = 0;
        bool isHome = false;
    };

    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void refreshPerson();
    void refreshTitleRed();
    void refreshHome();
    void checkGuide();

    void openProvinceList();
    void openCityList();
    void openPicker(const Ref<Widget>& picker, std::vector<Place> places);
    void hidePickers();
    void onAnyClick();

    Ref<Widget> _provinces = find("wt_provinceList"), _cities = find("wt_cityList");
    /// When a picker was last opened, by the `Clock`.
    double _preOpenTime = 0;
};
