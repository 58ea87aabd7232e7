namespace Tarnwel;

/// <summary>A creature out on the map.</summary>
[Serializable]
public sealed class EnemySave
{
    /// <summary>The name of the creature's class.</summary>
    public string kind;

    /// <summary>What the creature's <see cref="Enemy.PartsKey"/> tells of its body.</summary>
    public string parts;

    /// <summary>Side of the map from which the creature attacks and to which it flees, −1 or 1.</summary>
    public int side;

    /// <summary>Side of the lair from which the creature first came, −1 or 1; 0 in older files.</summary>
    public int origin;
    public float x;

    /// <summary>The place to which the creature first walks outward; NaN if it goes straight to the base.</summary>
    public float outboundTo = float.NaN;

    /// <summary>The place of the besieged lair whose defender it is; NaN for none.</summary>
    public float guardedX = float.NaN;

    /// <summary>Hit points; infinite in its last act, when nothing hurts it any more.</summary>
    [Within(0, double.PositiveInfinity)] public float hp;

    /// <summary>Whether the creature flees into its lair, and whether it is on fire.</summary>
    public bool flee, burn;

    /// <summary>True if it isn't one of the night's raiders. In older files it is false for all creatures.</summary>
    public bool stray;
}
