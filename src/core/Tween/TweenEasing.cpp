/*
 * Computes the easing curves from sines and polynomials. `ease` picks one by method for
 * `TweenBase::sample`; the quadratic and sine in-out curves have no method and can be reached only
 * by name.
 */
#include "core/Tween/TweenEasing.h"

#include <cmath>
#include <numbers>

namespace {

using std::numbers::pi;

// Dips below 0 before it rises to 1: 0.5 gives 0.125 - 0.5 = -0.375.
double swingBack(double u) {
    return u * u * u - u * std::sin(pi * u);
}

}  // namespace

namespace TweenEasing {

double easeIn(double t) {
    return 1 - std::sin(pi / 2 * (1 - t));
}

double easeOut(double t) {
    return std::sin(pi / 2 * t);
}

double easeInOut(double t) {
    return t - std::sin(2 * pi * t) / (2 * pi);
}

double backEaseIn(double t) {
    return t * t - 0.6 * t * std::sin(pi * t);
}

double backEaseOut(double t) {
    // The dip turned round, so it overshoots 1: 0.5 gives 1.375.
    return 1 - swingBack(1 - t);
}

double backEaseInOut(double t) {
    // Each half runs the swing at double speed and half height: 0.25 gives -0.1875 and 0.75 gives
    // 1.1875.
    return t < 0.5 ? 0.5 * swingBack(2 * t) : 0.5 * (1 - swingBack(2 - 2 * t)) + 0.5;
}

double quadraticEaseInOut(double t) {
    return t < 0.5 ? 2 * t * t : -2 * t * t + 4 * t - 1;
}

double sineEaseInOut(double t) {
    return 0.5 * (1 - std::cos(pi * t));
}

double ease(TWEEN_METHOD method, double t) {
    if (t == 0 || t == 1) return t;  // the sines miss the ends by a hair, which a tween that rounds down would show
    switch (method) {
        case TWEEN_METHOD::Linear: break;
        case TWEEN_METHOD::EaseIn: return easeIn(t);
        case TWEEN_METHOD::EaseOut: return easeOut(t);
        case TWEEN_METHOD::EaseInOut: return easeInOut(t);
        case TWEEN_METHOD::BackEaseIn: return backEaseIn(t);
        case TWEEN_METHOD::BackEaseOut: return backEaseOut(t);
        case TWEEN_METHOD::BackEaseInOut: return backEaseInOut(t);
    }
    return t;
}

}  // namespace TweenEasing
