#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of friends and player cards.
class FriendController : public Controller<FriendController> {};
