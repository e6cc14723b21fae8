/*
 * Holds one record of another player and announces each replacement. parseOtherKingData overwrites
 * the whole record and then fires OTHER_KING_DATA, so a handler that calls getOtherKingData reads
 * the new one.
 */
#pragma once

#include "core/mvc/BaseModel.h"
#include "package/kingInfo/KingInfoEvents.h"

struct OtherKingData {
    struct Details {
        int king_lvl = 0, city_lvl = 0, head_id = 0, image_id = 0, sex = 0;
        GuildId guild_id{"0"};
        std::string guild_name, guild_name_other;
        int win_count = 0, lose_count = 0, atk_win_count = 0, atk_lose_count = 0, def_win_count = 0;
        double win_rate = 0;
        Amount spy_count = 0, kill_num = 0, loss_num = 0, cure_num = 0;
    };

    PlayerId player_id{"0"};
    std::string name = " ";
    Amount fight = 0;
    std::optional<Details> details;
};

/// The record of the other player who was last looked at.
class KingInfoModel : public BaseModel {
public:
    /// The new record has no details.
    void parseOtherKingData(PlayerId id, std::string name, Amount fight) {
        // Leaving details out of the braces makes it nullopt, so details of the player before
        // cannot pass for this one's.
        _otherKingData = {std::move(id), std::move(name), fight};
        dispatchEvent(Event::OTHER_KING_DATA);
    }
    const OtherKingData& getOtherKingData() const { return _otherKingData; }

private:
    // Before the first parse, details is present with its default values.
    OtherKingData _otherKingData{.details = OtherKingData::Details{}};
};
