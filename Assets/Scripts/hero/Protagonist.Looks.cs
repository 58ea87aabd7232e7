namespace Tarnwel;

public partial class Protagonist
{
    /// <summary>The walker's picture, when it is drawn as a whole.</summary>
    [Unbuilt] public SpriteRenderer Picture => null;

    [Unbuilt] public void ShowBody(bool on) { }

    /// <summary>Without pilot and lamps.</summary>
    [Unbuilt] public void ShowEmpty() { }

    [Unbuilt] public void VisibleLayers(List<SpriteRenderer> into) { }

    /// <summary>With the backpack's.</summary>
    [Unbuilt] public void AllLayers(List<SpriteRenderer> into) { }
}
