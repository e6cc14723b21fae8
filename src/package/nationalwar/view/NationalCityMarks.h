#pragma once

#include "platform/qx/Fwd.h"

// What a city on the war's map shows around it. Each follows the model.
namespace NationalCityMarks {

void showFull(const Widget& city, int cityId);
/// The owner's flag; the name has the colour of his side.
void showFlag(const Widget& city, int cityId);
/// `isForced` is for the guide, which wants the mark in any case.
void showAttack(const Widget& city, int cityId, bool isForced = false);
void showBesieged(const Widget& city, int cityId);
void showFire(const Widget& city, int cityId);
/// The time that its battle has left.
void showFireTime(const Widget& city, int cityId);

}  // namespace NationalCityMarks
