#pragma once

#include "base/Json.h"
#include "core/utils/ServerClock.h"

/// A paragraph of a notice that is a picture: `<img src="address" value='link'>`.
struct LoginNoticePicture {
    /// Nothing for a paragraph of rich text.
    static std::optional<LoginNoticePicture> parse(std::string_view paragraph);

    std::string address, link;
};

/// One notice of the login screen.
struct LoginNoticeVo {
    static LoginNoticeVo fromWeb(const Json& record);
    /// Whether enough calendar days have passed since the server opened.
    bool getIsShow(Timestamp openTime, Timestamp now) const;

    std::string tag, title;
    std::vector<std::string> content;
    std::string titleImg;
    std::optional<int> open_srv_day_after;
};
