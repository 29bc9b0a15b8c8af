// One source for every program; ShaderVariant defines the features in use.
layout(location = 0) in vec3 position;
layout(location = 1) in vec2 uv;
layout(location = 2) in vec3 normal;
layout(location = 3) in vec4 color;
layout(location = 4) in vec4 extra; // bone, outline, glow
layout(location = 5) in vec3 shellNormal;

uniform mat4 ViewProjection;
uniform vec4 Tint;
uniform vec4 UvTransform;
uniform vec4 ToLight;
uniform vec4 LightColor;
uniform vec4 FogShape; // thickness per unit of depth, thickness at the eye, whether it is squared
uniform vec4 Ink;      // width in model units, narrowest and widest line per unit of depth
#ifdef SKINNED
uniform vec4 Placement[192];
#else
uniform vec4 Placement[3];
#endif

out vec4 shade;
#ifdef TEXTURED
out vec2 texel;
#endif
#ifdef TOON
out float facing;
#endif
#ifdef WORLD
out float thickness;
#endif

const vec3 INK = vec3(0.04, 0.04, 0.06);

void main()
{
    shade = color;
#ifdef WORLD
#ifdef SKINNED
    int row = int(extra.x * 255.0 + 0.5) * 3;
#else
    const int row = 0;
#endif
    mat3x4 placement = mat3x4(Placement[row], Placement[row + 1], Placement[row + 2]);
    gl_Position = ViewProjection * vec4(vec4(position, 1.0) * placement, 1.0);
    float depth = gl_Position.w;
    thickness = depth * FogShape.x + FogShape.y;
#else
    gl_Position = ViewProjection * vec4(position, 1.0);
#endif

#ifdef TOON
    vec3 outward = vec4(normal, 0.0) * placement;
#elif defined(OUTLINE)
    vec3 outward = vec4(shellNormal, 0.0) * placement;
#endif
#if defined(TOON) || defined(OUTLINE)
    float scale = max(length(outward), 1e-6);
    outward /= scale;
    shade.rgb *= mix(LightColor.rgb, vec3(1.0), extra.z);
#endif
#ifdef TOON
    facing = mix(dot(outward, ToLight.xyz), 0.6, extra.z);
#endif
#ifdef OUTLINE
    float width = clamp(Ink.x * scale, Ink.y * depth, Ink.z * depth) * extra.y;
    gl_Position += ViewProjection * vec4(outward * width, 0.0);

    // Set back along the line of sight by a line's width, or the shell of a thin part would show through its neighbours.
    mat4 rows = transpose(ViewProjection);
    gl_Position.z = (gl_Position.z + length(rows[2].xyz) * depth * Ink.z) / (1.0 + length(rows[3].xyz) * Ink.z);
    shade.rgb = shade.rgb * 0.22 + INK;
#endif

    shade *= Tint;
    shade.rgb *= shade.a;
    gl_Position.z = gl_Position.z * 2.0 - gl_Position.w;
#ifdef TEXTURED
    texel = uv * UvTransform.xy + UvTransform.zw;
#endif
}
