#include "package/login/view/VersionBulletinView.h"

#include "base/Log.h"
#include "core/mvc/ViewKit.h"
#include "package/login/LoginController.h"
#include "package/login/model/LoginModel.h"
#include "package/sdk/SdkUtil.h"
#include "platform/device/FileUtils.h"
#include "platform/engine/Image.h"
#include "platform/net/Http.h"

namespace {

constexpr int kMaxRetries = 3;
constexpr double kListHeight = 852, kListHeightUnderPicture = 668, kPlaceholderHeight = 130;

/// Where a picture is kept, as a resource name; empty when its address does not end in a plain file name.
std::string resourceOf(std::string_view address) {
    const std::string_view name = address.substr(address.rfind('/') + 1);
    return isSafeRelativePath(name) && name != "." ? fmt::format("versionBulletin/{}", name) : "";
}

/// A hotspot or a proxy may answer with a page of its own, and such a page may have a drawing inside.
bool isPicture(std::string_view bytes) {
    const bool isPage = trim(bytes).starts_with('<') && !trim(bytes).ends_with("</svg>");
    return !isPage && !Image::decode(bytes).empty();
}

}  // namespace

void VersionBulletinView::active(const VersionBulletinArgs& args) {
    const std::optional<ServerVo>& server = LoginController::get().getModel().getDefaultServerVo();
    _dataList = filtered(args.notices, [&](const LoginNoticeVo& notice) {
        return !server || notice.getIsShow(server->openTime, deviceTime());
    });
    if (_dataList.empty()) return close();

    _tabs->show({.titles = mapped(_dataList, &LoginNoticeVo::tag),
                 .sound = CommonSound::kTab,
                 .onChosen = whileAlive([this] { refreshContent(); })});
}

void VersionBulletinView::deactive() {
    for (const auto& entry : std::exchange(_downloadFiles, {})) HttpClient::get().cancel(entry.second.request);
}

void VersionBulletinView::refreshContent() {
    const LoginNoticeVo& notice = at(_dataList, _tabs->getChosen().value_or(-1));
    find<Label>("lab_noticeTitle")->setText(notice.title);
    const Ref<Widget> top = find("wt_topImg");
    top->setVisible(!notice.titleImg.empty());
    if (top->isVisible()) showPicture(*top, notice.titleImg);

    _content->removeAllItems();
    _content->setHeight(top->isVisible() ? kListHeightUnderPicture : kListHeight);
    for (const std::string& paragraph : notice.content) addParagraph(paragraph);
    _content->restack();
    _content->jumpToTop();
}

void VersionBulletinView::addParagraph(const std::string& paragraph) {
    const std::optional<LoginNoticePicture> tag = LoginNoticePicture::parse(paragraph);
    if (!tag) {
        const auto text = _content->addItem("wt_item1").as<RichLabel>();
        text->setText(paragraph);
        bindEvent(text, WidgetEvent::ElementClicked, [](const WidgetEventArgs& link) { SdkUtil::openUrl(link.value); });
        return;
    }
    const Ref<Widget> row = _content->addItem("wt_item2");
    if (!showPicture(*row, tag->address)) return row->setHeight(kPlaceholderHeight);
    const Ref<Widget> picture = row->find("img_picture");
    picture->sizeToPicture();
    row->setHeight(picture->getHeight());
    if (!tag->link.empty()) onClick(picture, [link = tag->link] { SdkUtil::openUrl(link); });
}

bool VersionBulletinView::showPicture(Widget& area, const std::string& address) {
    const std::string resource = resourceOf(address);
    const bool isHere = FileUtils::get().isFileExist(resource);
    area.find("img_picture")->setPicture(isHere ? resource : "");
    area.find("lab_loading")->setVisible(!isHere);
    if (!isHere && !resource.empty() && !_downloadFiles.contains(resource)) addDownLoadImg(resource, address);
    return isHere;
}

// Plain requests, not the one downloader: that would take the handler and the queue away from a running update.
void VersionBulletinView::addDownLoadImg(const std::string& resource, const std::string& address) {
    const auto onDone = [this, resource, address](const HttpResponse& response) {
        logInfo("文件下载完成 :{}", resource);
        const std::filesystem::path target = FileUtils::get().getWritablePath() / "package" / resource;
        if (response.ok() && isPicture(response.body) && writeFile(target, response.body)) {
            logInfo("文件下载完成并保存成功 :{}", resource);
            _downloadFiles.erase(resource);
            refreshContent();
        } else if (++_downloadFiles[resource].retryTime <= kMaxRetries) {
            logInfo("重新下载");
            addDownLoadImg(resource, address);
        }
    };
    _downloadFiles[resource].request = HttpClient::get().send({.url = address}, whileAlive(onDone));
}
