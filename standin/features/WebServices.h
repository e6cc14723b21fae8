#pragma once

#include "standin/Script.h"

namespace standin {

using WebParams = std::map<std::string, std::string>;

/// The form in which the web services answer; a `status` of 1 is success.
WebResponse answer(int status, Json data = {});
/// A route that checks the sign, and gives `serve` the signed parameters.
void signedRoute(Script& script, std::string path, std::function<WebResponse(Server&, WebParams&)> serve);

}  // namespace standin
