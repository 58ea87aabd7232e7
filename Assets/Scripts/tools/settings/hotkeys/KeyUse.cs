namespace Tarnwel;

/// <summary>What a key does, for the keyboard that the settings draw.</summary>
/// <param name="On">Whether one of its hotkeys is switched on.</param>
/// <param name="Tip">Its hotkeys in words, a line for each.</param>
/// <param name="Music">Whether one of them controls the music; such keys have a colour of their own.</param>
readonly record struct KeyUse(bool On, string Tip, bool Music);
