#pragma warning disable CS0649 // The fields are filled from JSON.

namespace Tarnwel;

// Layouts of the file in earlier versions.
public partial class GameConfig
{
    /// <summary>Stands for a walker's value that an old file doesn't have. Only values above 0 are taken over.</summary>
    const float ABSENT = -1;

    /// <summary>The whole file when it held several named sets of values.</summary>
    [Serializable]
    class LegacyFile
    {
        public string active;
        public List<LegacyPreset> presets;
    }

    [Serializable]
    class LegacyPreset
    {
        public string name;
        public GameConfig values;
    }

    // The classes that end in "From" read values where older files have them: in a section that they have left since, or in
    // another form.
    class ForestFrom
    {
        public float forestFogAbove;
        public float forestFogDensity;
        public float forestTreesMin;
        public float forestTreesMax;
    }

    class CaveSiegeFrom
    {
        public float caveHp;
        public float siegeStop;
        public float defendEvery;
        public float defendMax;
    }

    class BloodChanceFrom
    {
        public float bloodChance;
    }

    class IntroVeilFrom
    {
        public float introVeil;
    }

    /// <summary>The hero's own gait, before every kind of walker had one; the spider's two values are shares of it.</summary>
    class WalkerFrom
    {
        public float cruiseSpeed = ABSENT;
        public float turnAccel = ABSENT;
        public float coast = ABSENT;
        public float spiderTurn = ABSENT;
        public float spiderCoast = ABSENT;
    }

    /// <summary>One kind's gait in absolute numbers, before they became percentages of numbers that all kinds share.</summary>
    class WalkerWhole
    {
        public float cruiseSpeed = ABSENT;
        public float cruiseGrip = ABSENT;
        public float turnAccel = ABSENT;
        public float coast = ABSENT;
    }
}
