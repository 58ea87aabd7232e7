namespace Tarnwel;

/// <summary>What a key does: whether it works now, and its hotkeys in words, a line for each.</summary>
readonly record struct KeyUse(bool On, string Tip, bool Music);
