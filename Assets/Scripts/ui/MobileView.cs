namespace Tarnwel;

/// <summary>How finely the picture is drawn on a phone.</summary>
public static class MobileView;
