#pragma once

#include "core/mvc/BaseController.h"
#include "package/hero/model/HeroDefine.h"

class LandStrengthModel;
struct SC_DISHA_INFO;
struct SC_DISHA_UP_LV_BACK;
struct SC_RESET_DISHA_BACK_PREVIEW;

/// The entry point of land-strength training.
class LandStrengthController : public Controller<LandStrengthController, LandStrengthModel> {
public:
    void openView();

    /// Whether any camp can be trained.
    bool checkRedDot() const;
    bool getRedStateByCamp(CAMP camp) const;

    void reqLvlup(CAMP camp);
    /// The answer opens the reset dialog.
    void reqRestartPreview(CAMP camp);
    void reqRestart(CAMP camp);

private:
    void registerSocketHandler() override;
    void onSCDishaInfo(const SC_DISHA_INFO& packet);
    void onSCDishaUpLvBack(const SC_DISHA_UP_LV_BACK& packet);
    void onSCResetDishaBackPreview(const SC_RESET_DISHA_BACK_PREVIEW& packet);
};
