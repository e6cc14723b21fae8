#pragma once

#include <utility>

#include "base/Ref.h"
#include "package/common/CommonTexts.h"
#include "platform/qx/Fwd.h"

class BaseView;

/// A request under way, for a screen that must not send it twice:
///
///     RequestMark _buying{*this};
///
///     if (!_buying.begin(find("btn_buy"))) return;        // in the tap
///     ShopController::get().reqBuyGoods(goods->getId());
///
///     _buying.end();                                      // in the handler of the answer
///
/// It also ends with an error that the server reports, with the connection, when the screen is opened again, and after
/// some seconds without an answer.
class RequestMark {
public:
    static constexpr double kPatience = 5;

    /// A player who asks again meanwhile reads `toast`.
    explicit RequestMark(const BaseView& screen, TextId toast = CommonText::kRequestUnderWay)
        : _screen(&screen), _toast(toast) {}
    /// For a controller or a model, which belongs to no opening.
    RequestMark() = default;

    /// False while the request is under way, which the player is told. The button is grey until the end.
    [[nodiscard]] bool begin(const Ref<Widget>& button = nullptr);
    void end();
    bool isUnderWay() const;
    /// Tells the player when it is not.
    bool checkOver() const;

private:
    struct Wait;
    static void greyWhile(const std::weak_ptr<const Wait>& mark, Widget& button);

    const BaseView* _screen = nullptr;
    TextId _toast = CommonText::kRequestUnderWay;
    std::shared_ptr<const Wait> _wait;
    WeakRef<Widget> _button;
};

/// Knows what a request was about, for an answer that does not say it. So there is only one at a time:
///
///     RequestAbout<std::vector<int>> _preview;
///
///     if (_preview.begin(qualities)) sendMsg(CS_SELL_ALL_GEM_PREVIEW{qualities});
///
///     if (packet.num == 0) return _preview.end();         // in the handler of the answer
///     const std::vector<int> qualities = _preview.take();
template <class Subject>
class RequestAbout {
public:
    /// False while another one is under way, which the player is told.
    [[nodiscard]] bool begin(Subject subject) {
        if (!_mark.begin()) return false;
        _subject = std::move(subject);
        return true;
    }
    void end() { _mark.end(); }
    /// The answer is there; once.
    Subject take() {
        end();
        return std::exchange(_subject, {});
    }

private:
    RequestMark _mark;
    Subject _subject{};
};
