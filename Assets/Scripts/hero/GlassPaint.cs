namespace Tarnwel;

/// <summary>Sheets with the glass in a seat's colour.</summary>
public static partial class GlassPaint;
