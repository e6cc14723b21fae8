#pragma once

#include "core/mvc/BaseModel.h"

class HeavenDupVo;
enum class PrayKind;
struct PrayPrice;

/// The state and rules of the heaven dungeon and its prayer.
class HeavenModel : public BaseModel {
public:
    bool hasPrayRedDot() const;
    /// None while the pool is closed.
    std::optional<PrayPrice> getPrayPrice(int prayId, PrayKind kind) const;

    Ref<HeavenDupVo> getFightingDupVo(int dupId) const;
};
