namespace Tarnwel;

/// <summary>One of the six parts that a titan breaks into. Builders haul what is paid for into the shaft.</summary>
[NotSaved("обломок Титана: пишется в записи Титана (TitanSave.wrecks)")]
public sealed partial class TitanWreckPart : Entity
{
    public static readonly string[] SHEETS = ["head", "torso", "larm", "rarm", "lleg", "rleg"];

    [Party] public static readonly List<TitanWreckPart> All = [];

    [Unbuilt] public string Sheet { get; private set; }
    [Unbuilt] public bool Flip { get; private set; }

    /// <summary>Half its width.</summary>
    [Unbuilt] public float Half { get; private set; }

    /// <summary>In the air, or tipping into the shaft.</summary>
    [Unbuilt] public bool Flying { get; private set; }
    [Unbuilt] public bool Falling { get; private set; }
    [Unbuilt] public static bool AnyFlying => false;

    /// <summary>How fast it slides.</summary>
    [Unbuilt] public float Vx { get; private set; }

    /// <summary>Where the pilot climbs out of the head.</summary>
    [Unbuilt] public float EyeEdge => X;

    [Unbuilt] public static TitanWreckPart Spawn(World w, string sheet, float x) => null;
    [Unbuilt] public static void SpawnAll(World w, float x) { }

    /// <summary>False when nothing was saved.</summary>
    [Unbuilt] public static bool Resume(World w, List<TitanWreckSave> saved) => false;

    /// <summary>Throws all six around; answers the head if it was thrown to a side.</summary>
    /// <param name="fromY">The height of the blast; they lie on the ground when it is negative.</param>
    [Unbuilt] public static TitanWreckPart Scatter(World w, float x, int headDir, float fromY) => null;
}
