namespace tovo.Map;

public static class CameraSize
{
    extension(Camera camera)
    {
        /// <summary>Half the height of an orthographic view, or else the field of view.</summary>
        public float Size
        {
            get => camera.Orthographic ? camera.OrthographicSize : camera.FieldOfView;
            set
            {
                if (camera.Orthographic)
                    camera.OrthographicSize = value;
                else
                    camera.FieldOfView = value;
            }
        }
    }
}
