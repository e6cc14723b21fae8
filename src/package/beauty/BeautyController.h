#pragma once

#include "core/mvc/BaseController.h"

class BeautyModel;
class BeautyVo;
struct TeamCompanionChoice;

/// The entry point of beauties.
class BeautyController : public Controller<BeautyController, BeautyModel> {
public:
    void openView();
    void openVisitView();

    void openMainView(const Ref<BeautyVo>& beauty);

    /// `onChosen` gets the beauty, or 0 to take her off.
    void openChangeView(int currentId, const Callback<void(int)>& onChosen);
    void openChangeView2(const TeamCompanionChoice& choice);
};
