/*
 * Registers the elf shop's controller under its module id, together with the full-screen view that
 * it opens.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/shop/elf/ElfShopController.h"
#include "package/shop/elf/ElfShopScreens.h"
#include "package/shop/elf/model/ElfShopModel.h"
#include "package/shop/elf/view/ElfShopView.h"

void registerElfShopFeature(ModuleDefine& modules) {
    modules.addController<ElfShopController>(ModuleID::ElfShop).addFullScreen(UI::ElfShopView);
}
