#pragma once

#include <limits>

class BaseView;

/// A request under way, for a screen that must not send it twice:
///
///     RequestMark _buying{*this};
///
///     if (!_buying.begin()) return;                       // in the tap
///     ShopController::get().reqBuyGoods(goods->getId());
///
///     _buying.end();                                      // in the handler of the answer
///
/// It also ends with the connection, when the screen is opened again, and after some seconds without an answer.
class RequestMark {
public:
    static constexpr double kPatience = 5;
    /// For a request that may take as long as it likes.
    static constexpr double kNoTimeLimit = std::numeric_limits<double>::infinity();

    explicit RequestMark(const BaseView& screen, double patience = kPatience) : _screen(&screen), _patience(patience) {}
    /// For a controller or a model, which belongs to no opening.
    explicit RequestMark(double patience = kPatience) : _patience(patience) {}

    /// False while the request is under way.
    [[nodiscard]] bool begin();
    void end() { _isOver = true; }
    bool isUnderWay() const;

private:
    int getOpening() const;

    const BaseView* _screen = nullptr;
    double _patience, _begunAt = 0;
    int _opening = 0, _link = 0;
    bool _isOver = true;
};
