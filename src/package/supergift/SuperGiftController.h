#pragma once

#include "core/mvc/BaseController.h"

class SuperGiftModel;
struct SuperGiftVo;

/// The entry point of super gift packs.
class SuperGiftController : public Controller<SuperGiftController, SuperGiftModel> {
public:
    void openSuperGift();
    /// The time left, as the main screen's icon shows it.
    std::string getFundEndTime() const;

    void reqSuperGiftInfo();
    void reqBuySuperGift(const SuperGiftVo& gift);

private:
    void gameStartCallback() override { reqSuperGiftInfo(); }
    void registerSocketHandler() override;
};
