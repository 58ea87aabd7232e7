namespace Tarnwel;

/// <summary>An animal that still waits in its den.</summary>
[Serializable]
public sealed class HerdDueSave
{
    /// <summary>Key of the animal's kind.</summary>
    public string kind;

    /// <summary>Side of the base on which the den lies: −1 left, 1 right.</summary>
    public int side;

    /// <summary>World x of the place where the animal will graze.</summary>
    public float pasture;

    /// <summary>Grams of energy that the animal carries, for players to draw.</summary>
    public float charge;

    /// <summary>Seconds until the animal comes out.</summary>
    public float wait;

    /// <summary>True if the animal waits in the den of the woods, false for a den behind a cave.</summary>
    public bool fromWoods;
}
