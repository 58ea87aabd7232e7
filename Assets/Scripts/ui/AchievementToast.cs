namespace Tarnwel;

/// <summary>Cards that show achievements.</summary>
public sealed partial class AchievementToast : Component;
