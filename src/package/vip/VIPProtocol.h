#pragma once

#include "package/vip/PayRecords.h"

// The VIP record.

struct CS_VIP_INFO {
    PACKET(CS_VIP_INFO, 51001)
};

struct CS_VIP_GIFT_BUY {
    int level = 0;
    PACKET(CS_VIP_GIFT_BUY, 51002, level)
};

struct CS_GET_MONTH_AWARD {
    PACKET(CS_GET_MONTH_AWARD, 51003)
};

struct CS_SET_VIP_SHOW {
    /// 1 for other players to see the level.
    int state = 0;
    PACKET(CS_SET_VIP_SHOW, 51004, state)
};

struct SC_VIP_INFO {
    int level = 0;
    Amount exp = 0;
    /// The levels whose gift has been bought.
    std::vector<int> buyList;
    /// 1 while the monthly award can be claimed.
    int monthState = 0;
    int showState = 0;
    PACKET(SC_VIP_INFO, 51005, level, exp, buyList, monthState, showState)
};

struct SC_VIP_GIFT_BUY {
    int level = 0, result = 0;
    PACKET(SC_VIP_GIFT_BUY, 51006, level, result)
};

struct SC_GET_VIP_EXP {
    /// 1 when the VIP record has changed.
    int flag = 0;
    PACKET(SC_GET_VIP_EXP, 51007, flag)
};

// What is sold for money.

struct CS_PAY_GOODS_LIST {
    std::string text;
    PACKET(CS_PAY_GOODS_LIST, 51021, text)
};

struct CS_PAY_DATA {
    PACKET(CS_PAY_DATA, 51022)
};

struct CS_DAILY_DEAL_INFO {
    PACKET(CS_DAILY_DEAL_INFO, 51023)
};

/// Takes the free deals.
struct CS_DAILY_DEAL_GET {
    PACKET(CS_DAILY_DEAL_GET, 51024)
};

struct CS_PRIVILEGE_SHOP_INFO {
    PACKET(CS_PRIVILEGE_SHOP_INFO, 51025)
};

struct CS_DIAMOND_BUY {
    /// Of the privilege shop.
    int goodsId = 0;
    PACKET(CS_DIAMOND_BUY, 51026, goodsId)
};

struct SC_PAY_GOODS_LIST {
    std::vector<PayGoodsVo> list;
    PACKET(SC_PAY_GOODS_LIST, 51027, list)
};

struct SC_PAY_DATA {
    std::vector<ChargePayVo> list;
    PACKET(SC_PAY_DATA, 51028, list)
};

struct SC_DAILY_DEAL_INFO {
    std::vector<ChargeGiftVo> list;
    PACKET(SC_DAILY_DEAL_INFO, 51029, list)
};

/// Only those that have changed.
struct SC_DAILY_DEAL_UPDATE {
    std::vector<ChargeGiftVo> list;
    PACKET(SC_DAILY_DEAL_UPDATE, 51030, list)
};

struct SC_PRIVILEGE_SHOP_INFO {
    std::vector<ChargeGiftVo> list;
    PACKET(SC_PRIVILEGE_SHOP_INFO, 51031, list)
};

struct SC_PRIVILEGE_SHOP_UPDATE {
    std::vector<ChargeGiftVo> list;
    PACKET(SC_PRIVILEGE_SHOP_UPDATE, 51032, list)
};

// The awards for the first recharges.

struct CS_GET_CHARGE_AWARD {
    /// The tier's place in the list, from 1.
    int index = 0;
    PACKET(CS_GET_CHARGE_AWARD, 51041, index)
};

struct SC_SEND_FIRST_CHARGE {
    std::vector<FirstChargeInfoVo> list;
    PACKET(SC_SEND_FIRST_CHARGE, 51042, list)
};

struct SC_UPDATE_FIRST_CHARGE {
    std::vector<FirstChargeInfoVo> list;
    PACKET(SC_UPDATE_FIRST_CHARGE, 51043, list)
};

struct SC_GET_CHARGE_AWARD {
    int result = 0;
    PACKET(SC_GET_CHARGE_AWARD, 51044, result)
};
