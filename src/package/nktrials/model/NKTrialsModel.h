/*
 * Owns the one record of the camp trials and offers the controller the steps that change it.
 */
#pragma once

#include "core/mvc/BaseModel.h"

class NKTrialsVo;
struct SC_JZ_TRIAL_DISPATCH_HERO;
struct SC_JZ_TRIAL_FRIEND_SUPPORT_PANEL;
struct SC_JZ_TRIAL_FRIEND_SUPPORT_UPDATE;

/// The state and rules of the camp trials.
class NKTrialsModel : public BaseModel {
public:
    NKTrialsModel();
    void resetData();

    const Ref<NKTrialsVo>& getNKTrialVo() const { return _trial; }
    void initNKTrialsSupportInfo(const SC_JZ_TRIAL_FRIEND_SUPPORT_PANEL& panel);
    void updateNKTrialsSupportInfo(const SC_JZ_TRIAL_FRIEND_SUPPORT_UPDATE& update);
    void updateNKTrialsDispatchInfo(const SC_JZ_TRIAL_DISPATCH_HERO& hero);

    bool getIsRed() const;

private:
    // The pointer stays the same for the model's life. resetData assigns to the object behind it,
    // so holders of the Ref see the emptied record.
    const Ref<NKTrialsVo> _trial;
};
