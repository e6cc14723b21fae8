/*
 * Turns a privilege's stored parameter into a number and its text. A param of 15000 gives 1.5 as a
 * Fraction, but 1 as Whole or Percent.
 */
#include "package/vip/VIPTables.h"

#include <cmath>

#include "core/utils/Common.h"

double VIPPrivilegeCfg::getValue() const {
    const double value = static_cast<double>(param) / 10000;
    switch (num_type) {
        case Form::Fraction: return value;
        case Form::Whole:
        case Form::Percent: return std::floor(value);
    }
    return 0;
}

std::string VIPPrivilegeCfg::getText() const {
    return Common::toChangeNumberFloat(getValue()) + (num_type == Form::Percent ? "%" : "");
}
