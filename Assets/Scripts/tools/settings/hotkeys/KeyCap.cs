namespace Tarnwel;

/// <summary>A key of the drawn keyboard, or a gap in a row of them. Its width is in keys, its height in rows.</summary>
/// <param name="Id">The name by which HotkeyMap and KeysOf know the key; null for a gap. A key that they don't know is never lit.</param>
readonly record struct KeyCap(string Id, string Face, float Units, float Rows, bool Gap = false);
