#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/TabStrip.h"
#include "package/login/LoginScreens.h"
#include "platform/qx/List.h"
#include "platform/qx/ListBox.h"

/// The notices of the login screen, a tab each. Their pictures come from the web and are kept on the device.
class VersionBulletinView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/version_bulletin.ui";
    using BaseView::BaseView;
    void active(const VersionBulletinArgs& args);

private:
    struct Download {
        int request = 0;
        int retryTime = 0;
    };

    void deactive() override;
    void refreshContent();
    void addParagraph(const std::string& paragraph);
    /// Shows the picture in `img_picture` below the area, or the placeholder while it is being fetched.
    bool showPicture(Widget& area, const std::string& address);
    void addDownLoadImg(const std::string& resource, const std::string& address);

    Ref<TabStrip> _tabs = TabStrip::create(find<List>("lv_tab"));
    Ref<ListBox> _content = find<ListBox>("lv_content");
    std::vector<LoginNoticeVo> _dataList;
    /// By resource name. One that has failed for good stays, so that it is not asked for again.
    std::map<std::string, Download> _downloadFiles;
};
