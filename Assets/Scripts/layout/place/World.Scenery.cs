namespace Tarnwel;

// The far places, which pass by more slowly than the ground.
public sealed partial class World
{
    SceneryPlan SceneryPlan => field ??= new(this);

    /// <summary>Puts up new far places at random.</summary>
    public void RebuildScenery() => SceneryPlan.RebuildScenery();

    /// <summary>Takes all far places away and puts up those of a save, or new ones at random.</summary>
    /// <param name="savedKinds">Their sheets; null or empty for new places.</param>
    /// <param name="savedXs">For each, the camera's world x at which it stands in the middle of the view.</param>
    public void PlaceScenery(List<string> savedKinds, List<float> savedXs) => SceneryPlan.PlaceScenery(savedKinds, savedXs);

    /// <summary>Moves the far places to where a camera at camX sees them. Called for each camera that draws.</summary>
    public void PlaceScenery(float camX) => SceneryPlan.FollowCamera(camX);

    internal FarPlaces FarPlaces => field ??= new(Object, Windows);
    /// <summary>The far places: picture, the camera's world x at which it stands in the middle of the view, and sheet.</summary>
    public List<(SpriteRenderer Sr, float X, string Kind)> scenery => FarPlaces.scenery;

    /// <summary>Whether the sky's editor hides the far places. The players' game shows them all the same.</summary>
    [Lasting(Because.TOOL)] public static bool HideScenery;
    internal static bool SceneryHidden => HideScenery && !ReleaseMode.On;
}
