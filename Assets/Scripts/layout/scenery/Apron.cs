namespace Tarnwel;

/// <summary>The strip of ground in front of a place.</summary>
public sealed partial class Apron
{
    /// <summary>The place makes its sprites: from a picture, a sorting order and a material.</summary>
    [Unbuilt] public Apron(Func<Sprite, int, Material, SpriteRenderer> make, string sheet, float x) { }

    /// <summary>Puts it where a camera sees it.</summary>
    [Unbuilt] public void Place(float cx) { }
}
