namespace Tarnwel;

/// <summary>A picture of the yard where the colossus will be built.</summary>
public static class YardMock
{
    [Unbuilt] public static SceneObject Spawn(World w, float rightX) => null;
}
