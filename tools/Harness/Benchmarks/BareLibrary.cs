using System.Diagnostics;
using Raylib_cs;
using Mesh = Raylib_cs.Mesh;

namespace Fernreach.Harness.Benchmarks;

/// <summary>What the window library does with nothing of ours on top: the yardstick of the ratios.</summary>
public static class BareLibrary
{
    private const int Frames = 120;

    public static void ShowWindow()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.None);
        Raylib.InitWindow(1280, 720, "Bare");
        Raylib.BeginDrawing();
        Raylib.EndDrawing();
    }

    /// <summary>The median time to draw the world's triangles of a frame as one mesh, under one full-screen overlay.</summary>
    internal static double FrameMs(DrawList frame)
    {
        var corners = new List<Vector3>();
        var toScreen = Matrix4x4.Identity;
        foreach (var command in frame.Commands)
        {
            if (command.Kind == DrawKind.View)
                toScreen = frame.Views[command.First].ViewProjection;
            if (command.Mesh is not { } source)
                continue;
            var bones = frame.Matrices.Slice(command.First, command.Count);
            foreach (var vertex in source.Indices.Select(index => source.Vertices[index]))
            {
                var clip = Vector4.Transform(
                    vertex.Position,
                    bones[Math.Min(vertex.Bone, bones.Length - 1)] * toScreen
                );
                corners.Add(clip.AsVector3() / Math.Max(clip.W, 0.01f));
            }
        }
        var mesh = new Mesh(corners.Count, corners.Count / 3);
        mesh.AllocVertices();
        corners.CopyTo(mesh.VerticesAs<Vector3>());
        Raylib.UploadMesh(ref mesh, false);
        var material = Raylib.LoadMaterialDefault();

        // Undoes what the game's own drawing leaves behind. Its meshes wind clockwise, so the front is what is culled.
        Rlgl.DisableScissorTest();
        Rlgl.Viewport(0, 0, Screen.Width, Screen.Height);
        Rlgl.EnableDepthMask();
        Rlgl.SetCullFace(0);

        var times = new double[Frames];
        for (var i = 0; i < Frames; i++)
        {
            var start = Stopwatch.GetTimestamp();
            Raylib.BeginDrawing();
            Raylib.ClearBackground(Raylib_cs.Color.SkyBlue);
            var flat = Rlgl.GetMatrixProjection();
            Rlgl.SetMatrixProjection(Matrix4x4.Identity);
            Rlgl.EnableDepthTest();
            Rlgl.EnableBackfaceCulling();
            Raylib.DrawMesh(mesh, material, Matrix4x4.Identity);
            Rlgl.DisableDepthTest();
            Rlgl.SetMatrixProjection(flat);
            Rlgl.DisableBackfaceCulling();
            Raylib.DrawRectangle(0, 0, Screen.Width, Screen.Height, new Raylib_cs.Color(0, 0, 0, 40));
            Raylib.EndDrawing();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        Raylib.UnloadMesh(mesh);
        return times.Order().ElementAt(Frames / 2);
    }
}
