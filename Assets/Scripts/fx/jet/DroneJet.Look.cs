namespace Tarnwel;

// The look of a jet. A drone's is set by knobs in the effect designer, which shows the names below. Those that begin with PREVIEW
// only place and power the designer's own jet. The others are factors; 1 is a rocket's jet.
public partial class DroneJet
{
    [Knob("Мощность",        0,     100,  1, "%")]    public static float PREVIEW_POWER = 65;
    [Knob("Высота дрона",    0,     120,  1, "пикс")] public static float PREVIEW_HEIGHT = 40;
    [Knob("Влево-вправо",    -100,  100,  1, "пикс")] public static float PREVIEW_SHIFT;
    [Knob("Длина пламени",   0.15f, 1,    0.01f)]     public static float DRONE_LENGTH = 0.42f;
    [Knob("Густота частиц",  0.15f, 1,    0.01f)]     public static float DRONE_RATE = 0.4f;
    [Knob("Длина ядра",      0,     1,    0.01f)]     public static float DRONE_CORE = 0.4f;
    [Knob("Ширина ядра",     0.3f,  1,    0.01f)]     public static float DRONE_CORE_W = 0.9f;
    [Knob("Дыма",            0,     1.5f, 0.01f)]     public static float DRONE_SMOKE = 0.45f;
    [Knob("Размер клубов",   0.3f,  1.5f, 0.01f)]     public static float DRONE_PUFF = 0.65f;
    [Knob("Чихи и хлопки",   0.2f,  1,    0.01f)]     public static float DRONE_BURST = 0.65f;
    [Knob("Искры и угольки", 0,     1.5f, 0.01f)]     public static float DRONE_SPARKS = 1.4f;
    [Knob("Свет пламени",    0,     1.5f, 0.01f)]     public static float DRONE_LIGHT = 0.6f;
    [Knob("Марево",          0,     1.5f, 0.01f)]     public static float DRONE_HAZE = 0.6f;
    [Knob("Дрожь корпуса",   0,     1.5f, 0.01f)]     public static float DRONE_SHAKE = 0.5f;

    /// <summary>The look of a jet. Each number is a factor; 1 is a rocket's jet.</summary>
    public sealed class Look
    {
        public static readonly Look Rocket = new();

        /// <summary>Speed of the flame, on which its length depends, and its density.</summary>
        public float Speed = 1, Rate = 1;

        /// <summary>Length and width of the flame's white-hot core.</summary>
        public float Core = 1, CoreWidth = 1;

        /// <summary>Amount of smoke, size of its puffs, size of coughs and pops, number of sparks and embers.</summary>
        public float Smoke = 1, PuffSize = 1, Burst = 1, Sparks = 1;

        /// <summary>Strength of the light, of the shimmering air, and of the craft's shaking.</summary>
        public float Light = 1, Haze = 1, Shake = 1;

        /// <summary>True if the effect designer's knobs change this look.</summary>
        public bool Knobbed;

        /// <summary>A new look for a drone's jet, set by the knobs.</summary>
        public static Look Drone => new Look().FromKnobs();

        public Look FromKnobs()
        {
            (Speed, Rate, Core, CoreWidth) = (DRONE_LENGTH, DRONE_RATE, DRONE_CORE, DRONE_CORE_W);
            (Smoke, PuffSize, Burst, Sparks) = (DRONE_SMOKE, DRONE_PUFF, DRONE_BURST, DRONE_SPARKS);
            (Light, Haze, Shake, Knobbed) = (DRONE_LIGHT, DRONE_HAZE, DRONE_SHAKE, true);
            return this;
        }

        /// <summary>Makes the flame and its core longer and the flame denser by a factor, at most as in a rocket's jet.</summary>
        internal void Raise(float boost) =>
            (Speed, Rate, Core) = (Math.Min(1, Speed * boost), Math.Min(1, Rate * boost), Math.Min(1, Core * boost));
    }
}
