#pragma once

// The choices that hero requests carry, with their numbers on the wire.

enum class CommentVote { None = 0, Up = 1, Down = 2 };
enum class PrayKind { One = 1, Ten = 2 };
/// The few wins that the prayer screen lists, or the whole record.
enum class StoneRecordKind { Brief = 1, Full = 2 };
enum class SacrificeKind { Sacrifice = 1, Forget = 2 };
enum class HeroBackKind { StarBack = 1, Reset = 2 };
enum class HeroFigureChoice { Second = 1, First = 2 };
enum class HeroExchangeChoice { Keep = 1, Cancel = 2 };
