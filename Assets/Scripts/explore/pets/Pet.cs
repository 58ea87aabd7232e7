namespace Tarnwel;

/// <summary>A small creature that follows its hero and helps in its own way.</summary>
public abstract partial class Pet : Entity
{
    /// <summary>Names the kind.</summary>
    public abstract string Key { get; }

    /// <summary>Its place in the pet hall, −1 for a pet that has none.</summary>
    public int HallIndex = -1;

    /// <summary>It sits on its pedestal and stays there.</summary>
    public bool Seated;
}
