namespace Tarnwel;

/// <summary>
/// What a key does: whether it works now, its hotkeys in words, a line for each, and whether one of them controls the music.
/// </summary>
readonly record struct KeyUse(bool On, string Tip, bool Music);
