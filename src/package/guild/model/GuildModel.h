#pragma once

#include "core/mvc/BaseModel.h"

/// The state and rules of the guild and its wars.
class GuildModel : public BaseModel {
public:
    bool getGuildWarIconShow() const;
    bool isShowGuildWarRed() const;
    std::string getGuildWarMainUITimeStr() const;
};
