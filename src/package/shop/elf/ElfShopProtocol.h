#pragma once

#include "package/shop/elf/model/ElfVo.h"

struct CS_ELF_BUY {
    int goodsId = 0;
    PACKET(CS_ELF_BUY, 107001, goodsId)
};

struct CS_ELF_REFRESH {
    PACKET(CS_ELF_REFRESH, 107002)
};

struct SC_ELF_SHOP_PANEL {
    /// As in `SC_UPDATE_ELF_INFO`.
    int freeCount = 0;
    std::int64_t leftTime = 0;
    int refreshCount = 0, freeMax = 0;
    std::vector<ElfVo> list;
    PACKET(SC_ELF_SHOP_PANEL, 107003, freeCount, leftTime, refreshCount, freeMax, list)
};

struct SC_ELF_BUY {
    int goodsId = 0, result = 0;
    PACKET(SC_ELF_BUY, 107004, goodsId, result)
};

struct SC_ELF_REFRESH {
    std::vector<ElfVo> list;
    PACKET(SC_ELF_REFRESH, 107005, list)
};

struct SC_UPDATE_ELF_INFO {
    /// Free refreshes left, and the time of the next one; 0 when none is to come.
    int freeCount = 0;
    std::int64_t leftTime = 0;
    /// Paid refreshes used, and the most free ones that can be held.
    int refreshCount = 0, freeMax = 0;
    PACKET(SC_UPDATE_ELF_INFO, 107006, freeCount, leftTime, refreshCount, freeMax)
};
