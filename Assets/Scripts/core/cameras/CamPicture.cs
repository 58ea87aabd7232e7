namespace Tarnwel;

/// <summary>
/// The texture that a camera draws into while the interface shows its picture. It is made again when its size changes.
/// </summary>
sealed class CamPicture(string name, Filtering filter)
{
    RenderTexture texture;

    /// <summary>Makes the texture in this size, in pixels. The camera draws into it, and the image shows it.</summary>
    public void Fit(Camera eye, RawImage image, int width, int height)
    {
        if (texture.Lives() && (texture.Width, texture.Height) == (Math.Max(width, 1), Math.Max(height, 1))) return;
        Drop(eye);
        texture = new(width, height, depth: true) { Name = name, Filter = filter };
        texture.Create();
        eye.Target = texture;
        image.Texture = texture;
    }

    /// <summary>Frees the texture. The camera, which may be gone, draws onto the screen again.</summary>
    public void Drop(Camera eye)
    {
        if (eye.Lives()) eye.Target = null;
        texture.DiscardNow();
        texture = null;
    }
}
