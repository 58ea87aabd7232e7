namespace Tarnwel;

/// <summary>A list that glides when the wheel turns.</summary>
public sealed partial class SmoothScroll : ScrollView;
