namespace Tarnwel;

/// <summary>Records both seats' input to a file, or plays such a file back, so that a run can be repeated exactly.</summary>
public sealed partial class InputTape : Component;
