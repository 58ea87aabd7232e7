namespace Tarnwel;

public static partial class PropStrikeFx
{
    public const int ORDER = 7512;

    /// <summary>Draws a strike pixel by pixel, for this frame.</summary>
    public sealed partial class Pen
    {
        /// <summary>Where the prop stands.</summary>
        public float X;

        /// <summary>By how many pixels the prop jolts.</summary>
        public Vector2 Shake;

        [Unbuilt] public void Dot(float x, float y, Color32 c, float a, bool lit = false) { }
        [Unbuilt] public void Glow(float x, float y, float r, Color32 c, float a) { }
        [Unbuilt] public void Star(float x, float y, int arm, float a, Color32 core, Color32 ray) { }
        public void Star(float x, float y, int arm, float a) => Star(x, y, arm, a, PropStrikeKit.White, PropStrikeKit.Vein[4]);

        /// <summary>Bits thrown from a point at the time t0, as they are at the time t.</summary>
        [Unbuilt]
        public void Bits(int seed, int first, int n, Vector2 at, float t, float t0, float spread, float up, float life,
            Color32[] cols, float g, bool lit) { }
    }
}
