namespace Tarnwel;

public partial class DroneJet
{
    [Knob("Мощность", 0, 100, 1, "%")] public static float PREVIEW_POWER = 65;
    [Knob("Высота дрона", 0, 120, 1, "пикс")] public static float PREVIEW_HEIGHT = 40;
    [Knob("Влево-вправо", -100, 100, 1, "пикс")] public static float PREVIEW_SHIFT;

    /// <summary>What a jet looks like, as factors of the usual one.</summary>
    public sealed partial class Look
    {
        public float Speed = 1, Rate = 1, Core = 1, CoreWidth = 1, Smoke = 1, PuffSize = 1, Burst = 1, Sparks = 1, Light = 1,
            Haze = 1, Shake = 1;

        /// <summary>The effect designer's knobs change it.</summary>
        public bool Knobbed;

        /// <summary>The drones' jets.</summary>
        [Unbuilt] public static Look Drone => new();
    }
}
