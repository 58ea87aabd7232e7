namespace Tarnwel;

/// <summary>The walker's store of energy, drawn in section: every gram is a grain in it.</summary>
public sealed partial class Backpack;
