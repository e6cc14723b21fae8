#pragma once

#include <string>

#include "platform/qx/Fwd.h"

struct AttrValue;

// These are empty for an attribute without a row. Lists leave such out by `knownAttrs`.
std::string getAttrName(int attr);
std::string getAttrIconPath(int attr);
/// The value unrounded, as "120", "1.25%" or "+15%"; empty for attribute 0. `HeroCalculate::getAttrStr` shows totals.
std::string setAttrPercentStr(int attr, double value, bool withPlus = false);
/// The same of an attribute with its value: "120", and "+120".
std::string attrValueText(const AttrValue& attr);
std::string attrGainText(const AttrValue& attr);

void setNameColorByStep(Label& label, int quality);
