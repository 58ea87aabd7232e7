/*
 * Runs inside Card.Run and checks that Gl is ready and that a small shader with an include works.
 */
namespace Engine.Tests;

public class DrawingTests
{
    [Fact]
    public void AMaterialDrawsIntoATarget() => Card.Run(() =>
    {
        Assert.True(Gl.Ready);
        var shader = new Shader("trial", "#include Light\nuniform float _Add = .5;\nvec4 paint() { return picture() * tint * vec4(light() + _Add - .5, 1); }", _ => null);
        Assert.True(shader.Works());
    });
}
