namespace Tarnwel;

/// <summary>The den of a herd.</summary>
[Serializable]
public sealed class DenSave
{
    /// <summary>World x; 0 in a damaged file, and then the den gets a new place.</summary>
    [Within(-PlacesSave.OUTERMOST, PlacesSave.OUTERMOST, Beyond = PlacesSave.BASE)] public float x;

    /// <summary>Number of the den's picture, from 0. If it is negative, a picture is chosen by chance.</summary>
    public int variant;
}
