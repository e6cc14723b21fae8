#pragma once

#include "core/Tween/TweenDefine.h"

/// Curves from 0 at 0 to 1 at 1. The "back" ones overshoot on the way.
namespace TweenEasing {

double easeIn(double t);
double easeOut(double t);
double easeInOut(double t);
double backEaseIn(double t);
double backEaseOut(double t);
double backEaseInOut(double t);
double quadraticEaseInOut(double t);
double sineEaseInOut(double t);

double ease(TWEEN_METHOD method, double t);

}  // namespace TweenEasing
