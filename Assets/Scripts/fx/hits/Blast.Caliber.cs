namespace Tarnwel;

public sealed partial class Blast
{
    /// <summary>How big an explosion is.</summary>
    public sealed record Caliber
    {
        /// <summary>Name of the cloud's sheet.</summary>
        public string Sheet;

        /// <summary>Seconds for which the cloud is seen.</summary>
        public float Cloud;

        /// <summary>Seconds of the whole blast.</summary>
        public float Life;

        /// <summary>Seconds of the fireball.</summary>
        public float FlashTime;

        /// <summary>Seconds for which dust runs off along the ground, and pixels that it covers on each side.</summary>
        public float WaveTime, WaveReach;

        /// <summary>Seconds for which sparks fly.</summary>
        public float SparkTime;

        /// <summary>Number of bits that fly off.</summary>
        public int Debris;

        /// <summary>Scale of everything in the blast that has no number of its own.</summary>
        public float Size;

        /// <summary>The shake of the views: pixels and seconds.</summary>
        public float ShakeAmp, ShakeTime;

        /// <summary>Strength of the light on everything near.</summary>
        public float Light;

        /// <summary>Reach of the light on everything near, as a multiple of World.LIGHT_REACH.</summary>
        public float LightScale;

        /// <summary>Seconds of the white blink at the beginning.</summary>
        public float BlinkTime;

        /// <summary>Opacity with which the blink covers the views at first.</summary>
        public float BlinkScreen;

        /// <summary>Light that the blink adds at first, as a multiple of Light.</summary>
        public float BlinkLight;
    }

    /// <summary>
    /// BLAST: a walker is torn open and becomes a wreck that crawls. NUKE: such a wreck blows up, too, or a
    /// walker on its way home without a player.
    /// </summary>
    public static readonly Caliber
        BLAST = new()
        {
            Sheet = "hero_blast", Cloud = 2.4f, Life = 2.8f, FlashTime = 0.35f, WaveTime = 0.7f, WaveReach = 80,
            SparkTime = 0.55f, Debris = 20, Size = 1, ShakeAmp = 4, ShakeTime = 0.7f, Light = 1, LightScale = 2.6f,
            BlinkTime = 0.14f, BlinkScreen = 0.5f, BlinkLight = 7,
        },
        NUKE = new()
        {
            Sheet = "hero_nuke", Cloud = 3.4f, Life = 4.2f, FlashTime = 0.6f, WaveTime = 1.1f, WaveReach = 160,
            SparkTime = 1.1f, Debris = 44, Size = 1.7f, ShakeAmp = 7, ShakeTime = 1.5f, Light = 1.8f, LightScale = 4.2f,
            BlinkTime = 0.22f, BlinkScreen = 0.85f, BlinkLight = 12,
        };
}
