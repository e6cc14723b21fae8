#pragma once

#include "core/mvc/BaseController.h"

class ElfShopModel;

/// The entry point of the elf shop.
class ElfShopController : public Controller<ElfShopController, ElfShopModel> {
public:
    void openElfShopView();
    void reqElfBuy(int goodsId);
    void reqElfRefresh();

private:
    void registerSocketHandler() override;
};
